namespace Slipline.Game.World;

/// <summary>The brake lights of a traffic car. They stay on long enough to be noticed.</summary>
public sealed class BrakeLights : Component, IUpdate
{
    private const float MinBrakeInput = 0.08f;
    private const float MinSeconds = 0.3f;

    private float _left;

    public required SimpleCarController Car { get; init; }
    public required SceneObject Lights { get; init; }

    public void Update()
    {
        _left = Car.BrakeInput > MinBrakeInput ? MinSeconds : _left - Host.Clock.DeltaTime;
        if (Lights.ActiveSelf != _left > 0)
            Lights.SetActive(_left > 0);
    }
}
