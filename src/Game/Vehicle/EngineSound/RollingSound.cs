using Slipline.Engine.Sound;

namespace Slipline.Game.Vehicle;

/// <summary>Pitches the sound of a traffic car by the speed of its object.</summary>
public sealed class RollingSound : Component, IUpdate
{
    /// <summary>Speed in m/s at which the clip plays unchanged.</summary>
    private const float RecordedSpeed = 24;

    private AudioSource _source = null!;
    private Vector3 _place;
    private float _speed;

    public float Volume { get; init; } = 0.55f;

    public void Update()
    {
        var seconds = Host.Clock.DeltaTime;
        if (seconds <= 0)
            return;
        var place = Transform.Position;
        _speed = float.Lerp(Vector3.Distance(place, _place) / seconds, _speed, MathF.Exp(-4 * seconds));
        _place = place;
        var share = _speed / RecordedSpeed;
        _source.Pitch = (0.55f + 0.45f * share).Clamp(0.5f, 1.5f);
        _source.Volume = Volume * (0.3f + 0.7f * share).Clamp(0, 1.2f);
    }

    protected override void OnWake() => _source = SceneObject.Require<AudioSource>();

    protected override void OnEnabled() => (_place, _speed) = (Transform.Position, 0);
}
