/*
 * Defines the colour sets for button plates and the component that paints a control's state with
 * them. ButtonLook listens to its control's StateChanged, and Show turns the state into a plate
 * colour, a ring, an opacity and a scale. Enabling the component or setting Colors in a scene also
 * goes through Show.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>The colours of a button's plate.</summary>
public sealed record ButtonColors(Color Normal, Color Hovered, Color Pressed, Color Ring)
{
    public static readonly ButtonColors Primary = new(Theme.Accent, Theme.AccentBright, Theme.AccentDeep, Theme.Text);
    public static readonly ButtonColors Secondary = new(Theme.Raised, Color.Hex(0x4C4F5E, 0.95f), Color.Hex(0x24262F, 0.95f), Theme.Accent);
    public static readonly ButtonColors Pill = new(Theme.Pill, Color.Hex(0x3A3D50, 0.95f), Color.Hex(0x08090E, 0.9f), Theme.Accent);
    /// <summary>
    /// Static fields are set in the order they are written, so Pill has to stay above Tab, which
    /// copies it.
    /// </summary>
    public static readonly ButtonColors Tab = Pill with { Normal = Color.Hex(0x2E3040, 0.88f), Hovered = Color.Hex(0x45485B, 0.95f) };
    public static readonly ButtonColors Bare = new(Color.Clear, Color.White.WithAlpha(0.045f), Color.White.WithAlpha(0.03f), Theme.Accent);
}

/// <summary>Shows a control's state on its plate: hovered, pressed, focused or disabled.</summary>
public sealed class ButtonLook : UiComponent
{
    private const float Seconds = 0.12f;
    private const float PressedScale = 0.97f;
    private const float DisabledAlpha = 0.38f;

    private Tween? _motion;
    private ButtonColors _colors = ButtonColors.Secondary;

    public required Control Control { get; init; }
    public required Image Plate { get; init; }
    public required CanvasGroup Group { get; init; }

    /// <summary>The frame of a focused control.</summary>
    public required Image Ring { get; init; }

    public ButtonColors Colors
    {
        get => _colors;
        set
        {
            // Outside a scene there is no host to play a tween, so the plate is painted at once.
            // In an object initialiser Plate must therefore be set before Colors.
            _colors = value;
            if (SceneObject is { Scene: not null })
                Show(Control.State);
            else
                Plate.Color = value.Normal;
        }
    }

    /// <summary>A state that is always shown, for the gallery.</summary>
    public ControlState? Pinned { get; set; }

    protected override void OnWake() => Control.StateChanged += Show;

    protected override void OnEnabled() => Show(Control.State);

    private void Show(ControlState state)
    {
        // A pinned state replaces the real one, from the next call of Show on.
        state = Pinned ?? state;
        // Disabled takes the normal colour and is told apart by the group's alpha of 0.38.
        var color = state switch
        {
            ControlState.Hovered or ControlState.Focused => Colors.Hovered,
            ControlState.Pressed => Colors.Pressed,
            _ => Colors.Normal,
        };
        Ring.Color = Colors.Ring;
        Ring.SceneObject.SetActive(state == ControlState.Focused);
        Group.Alpha = state == ControlState.Disabled ? DisabledAlpha : 1;
        // The running motion is stopped first, or two tweens would write the same colour and
        // scale.
        _motion?.Kill();
        // A plate with a clear normal colour, such as Bare, keeps its scale when pressed.
        _motion = Host.Tweens.Play(
            Tween
                .Sequence()
                .Then(Plate.ColorTo(color, Seconds))
                .Together(Tween.Scale(Transform, state == ControlState.Pressed && Colors.Normal.A > 0 ? PressedScale : 1, Seconds))
        );
    }
}
