using Slipline.Engine;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Tutorials;

/// <summary>Shows the HUD part, the bubble and the key hints of a tutorial's step.</summary>
public interface ITutorialScreenService
{
    void Show();

    /// <summary>Replaces the previous step.</summary>
    /// <param name="highlight">The HUD part to lift if the step has a bubble.</param>
    /// <param name="keyTried">Called when the player presses a key that the step shows.</param>
    void ShowStep(TutorialReplica step, RectTransform? highlight, Action keyTried);
    void Hide();
}

public sealed class TutorialScreenService(
    IFullScreenUIService ui,
    ITutorialBubbleFactory bubbles,
    IFingerPressAnimationFactory fingers,
    GameHost host
) : ITutorialScreenService
{
    private readonly List<Component> _pointers = [];

    private TutorialScreen Screen => ui.FindUI<TutorialScreen>()!;

    public void Show() => ui.ShowAsync<TutorialScreen>().Forget();

    public void ShowStep(TutorialReplica step, RectTransform? highlight, Action keyTried)
    {
        ClearStep();
        if (step.BubbleKey != null && highlight != null)
        {
            Screen.Lift(highlight);
            _pointers.Add(bubbles.CreateBubble(highlight, step.BubbleKey));
        }

        var hints = host.Input.IsByTouch ? [] : step.KeyHints;
        Screen.ShowKeyHints(hints, keyTried);
        if (hints is [var first, ..])
            _pointers.Add(fingers.CreateFinger(Screen.KeyHints[first].Keys));
    }

    public void Hide()
    {
        ClearStep();
        ui.InstantHide<TutorialScreen>();
    }

    private void ClearStep()
    {
        foreach (var pointer in _pointers)
            pointer.SceneObject.Destroy();
        _pointers.Clear();
        Screen.PutBack();
    }
}
