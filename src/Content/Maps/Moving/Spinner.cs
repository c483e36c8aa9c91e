namespace Slipline.Content.Maps;

/// <summary>Turns its object at a steady speed about one of its own axes.</summary>
internal sealed class Spinner(Vector3 axis, float degreesPerSecond) : Component, IUpdate
{
    public void Update() =>
        Transform.LocalRotation = Quaternion.Normalize(
            Transform.LocalRotation * Angles.About(axis, degreesPerSecond * Host.Clock.DeltaTime)
        );
}

/// <summary>Moves its object slowly up, down and sideways, as a balloon drifts.</summary>
internal sealed class Floating(float height, float seconds) : Component, IUpdate
{
    private Vector3 _home;
    private float _time;

    protected override void OnEnabled()
    {
        if (_time == 0)
            _home = Transform.Position;
    }

    public void Update()
    {
        _time += Host.Clock.DeltaTime;
        var (sin, cos) = MathF.SinCos(_time / seconds * MathF.Tau);
        Transform.Position = _home + new Vector3(cos * 6, sin * height, 0);
    }
}
