using Slipline.Engine.Input;

namespace Slipline.Game.World;

/// <summary>Lets a developer drive a traffic car by arrows or WASD outside of a race, to tune it.</summary>
public sealed class SimpleCarDesktopInput : Component, IUpdate, IFixedUpdate
{
    public required SimpleCarController CarController { get; init; }

    public void Update()
    {
        var pedals = Held(Key.Up, Key.W) - Held(Key.Down, Key.S);
        CarController.SetRawInputWithAutoReverse(
            Held(Key.Right, Key.D) - Held(Key.Left, Key.A),
            MathF.Max(0, pedals),
            MathF.Max(0, -pedals)
        );
    }

    public void FixedUpdate() => CarController.UpdatePhysics_FullCar(0);

    protected override void OnWake() => CarController.Initialize();

    private float Held(Key key, Key other) => Host.Input.IsDown(key) || Host.Input.IsDown(other) ? 1 : 0;
}
