namespace Slipline.Game.Foundation;

/// <summary>Attaches the active audio listener to its object while it is enabled.</summary>
public sealed class SnapActiveAudioListener : Component
{
    private ActiveAudioListener? _listener;

    public Vector3 ListenerOffset { get; init; }

    protected override void OnEnabled()
    {
        _listener = ActiveAudioListener.Instance;
        _listener?.Snap(Transform, ListenerOffset);
    }

    protected override void OnDisabled()
    {
        if (_listener is { } listener && !listener.IsGone())
            listener.Unsnap(Transform);
    }
}
