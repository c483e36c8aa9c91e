using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Tutorials;

/// <summary>A frame around its parent, and a few words in a speech bubble below.</summary>
public sealed class TutorialBubble : UiComponent
{
    public required TextLocalizer Text { get; init; }
}

public interface ITutorialBubbleFactory
{
    /// <summary>The bubble is a child of its target, and so follows it.</summary>
    TutorialBubble CreateBubble(RectTransform target, string textKey);
}

public sealed class TutorialBubbleFactory(IFullScreenUIService ui, ISceneObjectInstantiator instantiator) : ITutorialBubbleFactory
{
    public TutorialBubble CreateBubble(RectTransform target, string textKey)
    {
        var bubble = instantiator.InstantiateWithDependencies(ui.FindUI<TutorialScreen>()!.BubbleTemplate, target);
        bubble.Text.Key = textKey;
        return bubble;
    }
}
