using Slipline.Engine.Input;

namespace Slipline.Game.World;

/// <summary>Lets whoever tunes a traffic car drive it by arrows or WASD, outside of any race.</summary>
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
