using Slipline.Engine.Ui;

namespace Slipline.Game.Foundation;

/// <summary>A position and rotation in world space.</summary>
public readonly record struct WorldPoint(Vector3 position, Quaternion rotation)
{
    public WorldPoint(Transform transform)
        : this(transform.Position, transform.Rotation) { }
}

/// <summary>The local pose and parent of an object, so that it can be restored.</summary>
public readonly record struct ChildPoint(Transform Child, Vector3 LocalPosition, Quaternion LocalRotation, Transform? Parent)
{
    public ChildPoint(Transform child)
        : this(child, child.LocalPosition, child.LocalRotation, child.Parent) { }

    public void Restore()
    {
        Child.SetParent(Parent);
        Child.LocalPosition = LocalPosition;
        Child.LocalRotation = LocalRotation;
    }
}

/// <summary>The same for a UI element, including its sibling index.</summary>
public readonly record struct ChildRectTransformPoint(
    RectTransform Child,
    int SiblingIndex,
    Vector2 AnchoredPosition,
    Quaternion LocalRotation,
    Transform? Parent
)
{
    public ChildRectTransformPoint(RectTransform child)
        : this(child, child.SiblingIndex, child.AnchoredPosition, child.LocalRotation, child.Parent) { }

    public void Restore()
    {
        Child.SetParent(Parent);
        Child.SiblingIndex = SiblingIndex;
        Child.AnchoredPosition = AnchoredPosition;
        Child.LocalRotation = LocalRotation;
    }
}
