using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>Shows a part while any of some other parts is active, where it cannot be their child.</summary>
internal sealed class ShownWith : Component, IUpdate
{
    public required SceneObject Part { get; init; }
    public required UiComponent[] Others { get; init; }

    public static CanvasGroup Any(UiComponent part, params UiComponent[] others)
    {
        var holder = Parts.Layers(part.Hidden()).Filling();
        holder.SceneObject.Add(new ShownWith { Part = part.SceneObject, Others = others });
        return holder;
    }

    public void Update() => Part.SetActive(Array.Exists(Others, static other => other.SceneObject.ActiveInHierarchy));

    protected override void OnDisabled() => Part.SetActive(false);
}
