/*
 * Puts a copy of the tutorial screen's finger template on a target and starts its press; the
 * tutorial screen has to exist by then.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Tutorials;

/// <summary>A looped animation of a press on its parent.</summary>
public sealed class FingerPressAnimation : UiComponent
{
    public required Timeline Press { get; init; }
}

public interface IFingerPressAnimationFactory
{
    FingerPressAnimation CreateFinger(RectTransform target);
}

public sealed class FingerPressAnimationFactory(IFullScreenUIService ui, ISceneObjectInstantiator instantiator)
    : IFingerPressAnimationFactory
{
    public FingerPressAnimation CreateFinger(RectTransform target)
    {
        var finger = instantiator.InstantiateWithDependencies(ui.FindUI<TutorialScreen>()!.FingerTemplate, target);
        // The press loops, so nothing waits for it; TutorialScreenService ends it by destroying
        // the finger's object.
        finger.Press.PlayFromStart().Forget();
        return finger;
    }
}
