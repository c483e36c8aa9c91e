using Slipline.Engine.Ui;

namespace Slipline.Game.Foundation;

/// <summary>A place and a rotation in the world.</summary>
public readonly record struct WorldPoint(Vector3 position, Quaternion rotation)
{
    public WorldPoint(Transform transform)
        : this(transform.Position, transform.Rotation) { }
}

/// <summary>Where an object stood below its parent, so that it can be put back.</summary>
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

/// <summary>The same for an element of the UI, with its place among its siblings.</summary>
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
