using Slipline.Engine.Drawing;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Effects;

/// <summary>The smoke from a damaged car's bonnet: white steam at first, dark smoke when little health is left.</summary>
public static class EngineSmoke
{
    /// <summary>
    /// The source, in shares of the car's size from its middle on the ground. It is to one side, so that the road ahead stays in
    /// view.
    /// </summary>
    private static readonly Vector3 Bonnet = new(-0.2f, 0.72f, 0.3f);

    /// <summary>The wind draws it back over the roof, and it thins out before it reaches the camera.</summary>
    private static readonly ParticleLook Steam = CarEffects.TyreSmoke with
    {
        Rate = 15,
        MaxCount = 22,
        Lifetime = (0.7f, 1.3f),
        Size = (0.4f, 0.7f),
        Growth = 3.6f,
        Speed = (2.2f, 3.8f),
        Spread = 28,
        StartBox = new(0.3f, 0.2f, 0),
        Carried = 0.97f,
        Gravity = -1.4f,
        Drag = 0.45f,
        ClearDistance = 1.7f,
        StartColor = Color.Hex(0xF0F2F6, 0.4f),
        EndColor = Color.Hex(0xE4E6EC, 0),
    };

    private static readonly ParticleLook Smoke = Steam with
    {
        Rate = 17,
        MaxCount = 60,
        Lifetime = (1, 1.9f),
        Size = (0.5f, 0.85f),
        Growth = 4,
        StartColor = Color.Hex(0x26262A, 0.7f),
        EndColor = Color.Hex(0x4C4C52, 0),
    };

    public static void Add(SceneObject car, Vector3 size)
    {
        car.Add(new CarSmoke { Steam = Emitter(Steam), Smoke = Emitter(Smoke) });

        ParticleEmitter Emitter(ParticleLook look) =>
            new SceneObject("Engine smoke", car)
            {
                Transform = { LocalPosition = Bonnet * size, LocalRotation = Angles.FromEuler(-90, 0, 0) },
            }.Add(new ParticleEmitter(look) { PlaysAtOnce = true, RateFactor = 0 });
    }
}
