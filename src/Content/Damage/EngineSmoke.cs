using Slipline.Content.Effects;
using Slipline.Engine.Drawing;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Damage;

/// <summary>
/// The smoke from a damaged car's bonnet: white steam at first, dark smoke when little health is left. <see cref="EngineFire"/>
/// follows.
/// </summary>
public static class EngineSmoke
{
    /// <summary>
    /// The source, in shares of the car's size from its middle on the ground. It is to one side, so that the road ahead stays in
    /// view.
    /// </summary>
    private static readonly Vector3 Bonnet = new(-0.17f, 0.68f, 0.35f);

    /// <summary>An end of the front bumper, which drags over the road after a crash.</summary>
    private static readonly Vector3 LoosePart = new(-0.42f, 0.03f, 0.4f);

    /// <summary>The wind draws it back over the roof, and it thins out before it reaches the camera.</summary>
    private static readonly ParticleLook Steam = CarEffects.TyreSmoke with
    {
        Rate = 15,
        MaxCount = 50,
        Lifetime = (0.7f, 1.3f),
        Size = (0.4f, 0.7f),
        Growth = 3.6f,
        Lift = 0,
        Speed = (2.2f, 3.8f),
        Spread = 28,
        StartBox = new(0.3f, 0.2f, 0),
        Carried = 0.97f,
        Gravity = -1.4f,
        Drag = 0.45f,
        Wind = CarEffects.Breeze,
        ClearDistance = 1.35f,
        StartColor = Color.Hex(0xF4F6FA, 0.5f),
        EndColor = Color.Hex(0xE4E6EC, 0),
        Map = EffectTextures.Billow,
        Pictures = EffectTextures.Billows,
    };

    private static readonly ParticleLook Smoke = Steam with
    {
        Rate = 17,
        MaxCount = 60,
        Lifetime = (0.8f, 1.5f),
        Size = (0.5f, 0.85f),
        Growth = 3,
        StartColor = Color.Hex(0x26262A, 0.7f),
        EndColor = Color.Hex(0x4C4C52, 0),
    };

    private static readonly ParticleLook Sparks = CarEffects.ScrapeSparks with
    {
        Rate = 110,
        MaxCount = 60,
        Speed = (2, 6),
        Spread = 40,
        MinSpread = 0,
        StartBox = new(0.1f, 0, 0),
        Carried = 0.35f,
    };

    public static void Add(SceneObject car, Vector3 size)
    {
        car.Add(
            new CarSmoke
            {
                Steam = Emitter(Steam, Bonnet),
                Smoke = Emitter(Smoke, Bonnet),
                Sparks = Emitter(Sparks, LoosePart),
            }
        );

        ParticleEmitter Emitter(ParticleLook look, Vector3 place) =>
            new SceneObject("Engine smoke", car)
            {
                Transform = { LocalPosition = place * size, LocalRotation = Angles.FromEuler(-90, 0, 0) },
            }.Add(
                new ParticleEmitter(look)
                {
                    PlaysAtOnce = true,
                    RateFactor = 0,
                    EmitsWhileStopped = look != Sparks,
                }
            );
    }
}
