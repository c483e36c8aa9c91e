using Slipline.Engine.Drawing;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Damage;

/// <summary>
/// Bursts out of the tail of a traffic car that is rammed. The player's own car hides where the bumpers meet, so it all rises over the
/// roof and to both sides.
/// </summary>
internal sealed class TailDebris(CarModel model)
{
    internal static readonly ParticleLook RedGlass = CrashDebris.Glass with
    {
        Burst = 110,
        MaxCount = 110,
        Size = (0.018f, 0.04f),
        Speed = (3, 9.5f),
        MinSpread = 8,
        Spread = 62,
        StartBox = new(0.8f, 0.15f, 0.1f),
        StartColor = Color.Hex(0xFF5038, 0.42f),
        EndColor = Color.Hex(0xFF5038, 0),
    };

    private static readonly ParticleLook Sparks = CrashDebris.Sparks with
    {
        Burst = 75,
        MaxCount = 75,
        Lifetime = (0.12f, 0.4f),
        Speed = (4, 16),
        MinSpread = 10,
        Spread = 85,
        StartBox = new(0.8f, 0.1f, 0.1f),
    };

    private static readonly ParticleLook Flash = CrashDebris.Flash with { Lifetime = (0.03f, 0.055f), StartBox = new(0.6f, 0, 0.1f) };

    /// <summary>Metres from the middle of the tail up to the edge of the boot.</summary>
    private const float Height = 1.05f;

    /// <summary>Metres back from the middle of the tail, clear of the car's body.</summary>
    private const float Behind = 0.3f;

    private readonly ParticleEmitter[] _emitters =
    [
        .. new[] { Flash, Sparks, RedGlass }.Select(look =>
            new SceneObject("Tail debris", model.SceneObject)
            {
                Transform = { LocalPosition = new(0, Height, -model.Size.Z / 2 - Behind), LocalRotation = Angles.FromEuler(-90, 0, 0) },
            }.Add(new ParticleEmitter(look))
        ),
    ];

    /// <param name="strength">From 0 to 1.</param>
    public void Burst(float strength)
    {
        var up = model.Transform.Up;
        var road = new Plane(up, -Vector3.Dot(up, model.Transform.Position) - CarCrashDebris.RestHeight);
        foreach (var emitter in _emitters)
        {
            emitter.Ground = road;
            emitter.Burst(strength, CarCrashDebris.HeadStart);
        }
    }
}
