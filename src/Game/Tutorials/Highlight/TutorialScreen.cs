using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Presentation;
using Slipline.Game.Ui;

namespace Slipline.Game.Tutorials;

/// <summary>Dims the race and muffles the music. The element that a step explains is lifted above the dimming.</summary>
public sealed class TutorialScreen : FullScreenUI
{
    private IMusicUnderwaterEffectService _music = null!;
    private ChildRectTransformPoint? _lifted;

    /// <summary>Spans the screen, as the parents of the HUD parts do, so that a lifted part keeps its anchors.</summary>
    public required RectTransform HighlightParent { get; init; }
    public required IReadOnlyDictionary<TutorialKeyHint, KeyHintView> KeyHints { get; init; }
    public required Template<TutorialBubble> BubbleTemplate { get; init; }
    public required Template<FingerPressAnimation> FingerTemplate { get; init; }
    public required Timeline ShowTimeline { get; init; }

    public void SetDependencies(IMusicUnderwaterEffectService music) => _music = music;

    public override void OnShown() => _music.ApplyUnderwaterEffect();

    public override void OnHidden() => _music.DiscardUnderwaterEffect();

    public void Lift(RectTransform element)
    {
        PutBack();
        _lifted = new ChildRectTransformPoint(element);
        element.SetParent(HighlightParent);
    }

    public void PutBack()
    {
        _lifted?.Restore();
        _lifted = null;
    }

    /// <param name="tried">Called when the player presses a key that is shown.</param>
    public void ShowKeyHints(IReadOnlyList<TutorialKeyHint> shown, Action tried)
    {
        foreach (var view in KeyHints.Values)
            view.Root.SceneObject.SetActive(false);

        for (var i = 0; i < shown.Count; i++)
        {
            var (root, _, pressed) = KeyHints[shown[i]];
            pressed?.Tried = tried;
            root.SiblingIndex = i;
            root.SceneObject.SetActive(true);
        }
    }

    protected override UIAnimation CreateShowAnimation() => new TimelineUIAnimation(ShowTimeline);

    /// <param name="Keys">The key caps, without the caption.</param>
    /// <param name="Pressed">Null if a button of the dialogue takes the same keys.</param>
    public sealed record KeyHintView(RectTransform Root, RectTransform Keys, HintedKeys? Pressed);
}
