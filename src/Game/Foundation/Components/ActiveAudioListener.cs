using Slipline.Engine;
using Slipline.Engine.Sound;

namespace Slipline.Game.Foundation;

/// <summary>The audio listener in use. It can be attached to another object for a while.</summary>
public sealed class ActiveAudioListener : Component
{
    private static readonly PerGame<ActiveAudioListener?> Active = new();

    private AudioListener? _listener;
    private Transform? _hostParent;
    private Transform? _currentParent;

    public static ActiveAudioListener? Instance => Active.Value;
    public static AudioListener? Listener => Instance?._listener;

    public void Snap(Transform parent, Vector3 offset)
    {
        _currentParent = parent;
        Place(parent, offset);
    }

    /// <summary>Returns the listener to its own parent, unless it has been attached to another object since.</summary>
    public void Unsnap(Transform parent)
    {
        if (parent == _currentParent)
            Place(_hostParent, Vector3.Zero);
    }

    protected override void OnWake() => _hostParent = Transform.Parent;

    protected override void OnEnabled()
    {
        _listener = SceneObject.Require<AudioListener>();
        Active.Of(Host) = this;
    }

    private void Place(Transform? parent, Vector3 offset)
    {
        Transform.SetParent(parent);
        Transform.LocalPosition = offset;
        Transform.LocalRotation = Quaternion.Identity;
    }
}
