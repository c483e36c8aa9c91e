using Slipline.Engine.Entities;
using Slipline.Engine.Ui;
using Slipline.Game.Ecs;

namespace Slipline.Content.Screens;

/// <summary>
/// Fades the key buttons of the HUD a few seconds into the race. They keep working, and come back when one is pressed
/// and when the mouse moves. On a touch screen they stay. They can wait for hints that are shown before them.
/// </summary>
internal sealed class FadingButtons : UiComponent, IUpdate
{
    private const float SecondsShown = 3.5f;
    private const float SecondsAfterUse = 2.5f;
    private const float FadeSeconds = 0.4f;

    private Group<MetaEntity> _countdowns = null!;
    private Vector2 _pointer;
    private float _secondsLeft;

    public required CanvasGroup Group { get; init; }

    /// <summary>The buttons appear once these hints are gone.</summary>
    public SceneObject? After { get; init; }

    public static Stack AddTo(Stack buttons, SceneObject? after = null)
    {
        buttons.SceneObject.Add(new FadingButtons { Group = buttons.SceneObject.Add(new CanvasGroup()), After = after });
        return buttons;
    }

    public void SetDependencies(MetaContext meta) => _countdowns = meta.GetGroup(MetaMatcher.Countdown);

    public void Update()
    {
        var isWaiting = After is { ActiveInHierarchy: true };
        if (isWaiting || _countdowns.Count > 0)
            _secondsLeft = SecondsShown;
        if (Host.Input.IsByTouch || Host.Input.Pointer != _pointer)
            Show();
        _pointer = Host.Input.Pointer;
        _secondsLeft -= Host.Clock.DeltaTime;
        var isShown = _secondsLeft > 0 && !isWaiting;
        Group.Alpha = Smoothing.MoveTowards(Group.Alpha, isShown ? 1 : 0, Host.Clock.UnscaledDeltaTime / FadeSeconds);
    }

    protected override void OnWake()
    {
        foreach (var button in SceneObject.GetAllInChildren<Button>(includeInactive: true))
            button.Clicked += Show;
    }

    /// <summary>After a pause the player has just used the keys.</summary>
    protected override void OnEnabled() => (_secondsLeft, _pointer) = (0, Host.Input.Pointer);

    private void Show() => _secondsLeft = MathF.Max(_secondsLeft, SecondsAfterUse);
}
