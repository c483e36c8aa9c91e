/*
 * Stores place, rotation and scale relative to the parent and derives the world values only when
 * they are read. Each change goes through Touch, which marks this transform and its descendants as
 * stale; Refresh later rebuilds the cached matrix and rotation, asking the parent for its own
 * first. World setters convert into the parent's space and store local values. SetParent also
 * keeps the scene's root list in step with the hierarchy and ends by moving the object to the
 * right scene, which wakes, enables or disables its components.
 */
namespace Slipline.Engine.Scenes;

/// <summary>The position, rotation and scale of an object, and its parent and children.</summary>
public class Transform
{
    private readonly List<Transform> _children = [];
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _localToWorld = Matrix4x4.Identity;
    private Quaternion _rotation = Quaternion.Identity;
    /// <summary>
    /// While true, _localToWorld and _rotation are out of date, so they are to be read only after
    /// Refresh.
    /// </summary>
    private bool _stale = true;

    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform? Parent { get; private set; }
    public IReadOnlyList<Transform> Children => _children;

    /// <summary>Increases with every change of this transform or a parent, so that caches can detect it.</summary>
    public int Version { get; private set; }

    /// <summary>Raised by the same changes, and often: only set a flag in the handler, and do the work later.</summary>
    internal event Action? Moved;

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            _localPosition = value;
            Touch();
        }
    }
    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            _localRotation = value;
            Touch();
        }
    }
    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            _localScale = value;
            Touch();
        }
    }
    public Vector3 LocalEulerAngles
    {
        get => Angles.ToEuler(_localRotation);
        set => LocalRotation = Angles.FromEuler(value);
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        // With an unrotated parent at x = 10 and scale 2, a world x of 14 is stored as (14 - 10) /
        // 2 = 2.
        set => LocalPosition = Parent?.InverseTransformPoint(value) ?? value;
    }

    public Quaternion Rotation
    {
        get
        {
            Refresh();
            return _rotation;
        }
        // Undoes the parent's rotation, the reverse of the product in Refresh. Normalizing keeps
        // rounding errors from building up in the stored value.
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * value);
    }

    public Vector3 EulerAngles
    {
        get => Angles.ToEuler(Rotation);
        set => Rotation = Angles.FromEuler(value);
    }

    /// <summary>The combined scale of the hierarchy. Exact unless a parent is both rotated and unevenly scaled.</summary>
    public Vector3 LossyScale => Parent == null ? _localScale : _localScale * Parent.LossyScale;

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Matrix4x4 LocalToWorld
    {
        get
        {
            Refresh();
            return _localToWorld;
        }
    }

    public int SiblingIndex
    {
        // A root is counted among the roots of its scene; a detached object without a parent gives
        // 0.
        get => Parent?._children.IndexOf(this) ?? SceneObject.Scene?.RootIndexOf(SceneObject) ?? 0;
        set
        {
            if (Parent == null)
            {
                SceneObject.Scene?.MoveRoot(SceneObject, value);
                return;
            }
            Parent._children.Remove(this);
            // The count is taken after the removal, so among four children an index of 9 becomes
            // 3, the last place.
            Parent._children.Insert(Math.Clamp(value, 0, Parent._children.Count), this);
            Parent.OnChildrenChanged();
        }
    }

    public void SetPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        // Both fields are set before a single Touch, so listeners get one notification and never
        // see the new position with the old rotation.
        _localPosition = Parent?.InverseTransformPoint(position) ?? position;
        _localRotation = Parent == null ? rotation : Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * rotation);
        Touch();
    }

    /// <summary>
    /// Moves the object to another parent, or to the root of its scene. Keeps its position in the world, or its local
    /// values.
    /// </summary>
    public void SetParent(Transform? parent, bool keepWorldPlace = true)
    {
        if (parent == Parent)
            return;
        // Starts at the new parent itself, so a transform cannot become its own parent either. It
        // runs before anything is changed, so the exception leaves the hierarchy as it was.
        for (var above = parent; above != null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException(
                    $"\"{SceneObject.Name}\" cannot become a child of its own child \"{parent!.SceneObject.Name}\"."
                );
        }
        // Read before Parent changes, because all three are worked out through the old parent.
        var (position, rotation, scale) = (Position, Rotation, LossyScale);
        var scene = parent?.SceneObject.Scene ?? SceneObject.Scene;

        if (Parent != null)
        {
            Parent._children.Remove(this);
            Parent.OnChildrenChanged();
        }
        else
            SceneObject.Scene?.RemoveRoot(SceneObject);
        Parent = parent;
        if (parent != null)
        {
            parent._children.Add(this);
            parent.OnChildrenChanged();
        }
        else
            scene?.AddRoot(SceneObject);

        if (keepWorldPlace)
        {
            var above = parent?.LossyScale ?? Vector3.One;
            // Reverses LossyScale axis by axis: a world scale of 6 under a parent of 2 becomes 3.
            // Where the parent's scale is 0, the world scale is kept as the local one.
            _localScale = new Vector3(Divide(scale.X, above.X), Divide(scale.Y, above.Y), Divide(scale.Z, above.Z));
            SetPositionAndRotation(position, rotation);
        }
        // Needed when the local values are kept, since the world values still change with the
        // parent.
        Touch();
        // Last, so that components woken here find the final parent and place. Called even within
        // one scene, because the new parent may differ in activity. Under a detached parent the
        // scene is null, which disables the components.
        SceneObject.MoveToScene(parent == null ? scene : parent.SceneObject.Scene);

        static float Divide(float a, float b) => b == 0 ? a : a / b;
    }

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    public Vector3 InverseTransformPoint(Vector3 world) =>
        Matrix4x4.Invert(LocalToWorld, out var inverse) ? Vector3.Transform(world, inverse) : world - Position;

    /// <summary>
    /// Uses the rotation alone, so scale and position do not affect a direction.
    /// </summary>
    public Vector3 TransformDirection(Vector3 local) => Vector3.Transform(local, Rotation);

    public Vector3 InverseTransformDirection(Vector3 world) => Vector3.Transform(world, Quaternion.Inverse(Rotation));

    protected virtual void OnChildrenChanged() { }

    /// <summary>Called when this transform or a parent has changed.</summary>
    protected virtual void OnMoved() { }

    /// <summary>Called when the object's own switch has changed, not those of its parents.</summary>
    protected internal virtual void OnSwitched() { }

    /// <summary>Marks this transform and everything below it as changed.</summary>
    protected void Touch()
    {
        // Version and _stale are set before any handler runs, so one that reads a world value gets
        // the new one. Moved comes after the children are marked, so its handlers can read those
        // too. Handlers must not add or remove children of a transform that is being walked, as
        // that breaks the loop.
        Version++;
        _stale = true;
        OnMoved();
        foreach (var child in _children)
            child.Touch();
        Moved?.Invoke();
    }

    private void Refresh()
    {
        if (!_stale)
            return;
        var local = Matrix4x4.CreateScale(_localScale) * Matrix4x4.CreateFromQuaternion(_localRotation);
        local.Translation = _localPosition;
        // Vectors are multiplied from the left, so the local matrix applies first and the parent's
        // second. Reading Parent.LocalToWorld refreshes the parents up to the root as needed.
        _localToWorld = Parent == null ? local : local * Parent.LocalToWorld;
        _rotation = Parent == null ? _localRotation : Parent.Rotation * _localRotation;
        _stale = false;
    }
}
