using Slipline.Content.Effects;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;
using static Slipline.Content.Damage.BrokenPartShapes;

namespace Slipline.Content.Damage;

/// <summary>The solid pieces that a hard crash breaks off a car and leaves on the road.</summary>
public static class BrokenParts
{
    /// <summary>Metres from the camera to which the large pieces are drawn.</summary>
    private const float LargeVisibleTo = 90;

    /// <summary>Metres from the camera to which the small pieces are drawn.</summary>
    private const float SmallVisibleTo = 40;

    /// <summary>Of one piece in one frame.</summary>
    private static readonly ParticleLook Sparks = CarEffects.ScrapeSparks with
    {
        Burst = 2,
        MaxCount = 60,
        Lifetime = (0.12f, 0.35f),
        Speed = (1.5f, 5),
        MinSpread = 10,
        StartBox = new(0.12f, 0.12f, 0),
        Carried = 0,
    };

    internal static readonly Material Plastic = new("loose car parts") { Smoothness = 0.35f };

    /// <summary>In the order in which they break off. A crash takes up to three quarters of them.</summary>
    internal static readonly (Mesh Mesh, bool HasPaint)[] Shapes =
    [
        (WheelTrim, false),
        (Splinter, true),
        (ArchLining, false),
        (Bumper, true),
        (Chip, true),
        (Clip, false),
        (Splinter, true),
        (Mirror, true),
        (Chip, true),
        (LampPiece, false),
        (Splinter, true),
        (Clip, false),
        (Chip, true),
        (LampPiece, false),
        (Wing, true),
        (Splinter, true),
        (ArchLining, false),
        (Chip, true),
    ];

    public static void Add(SceneObject car, CarModel model)
    {
        car.Add(
            new CarBrokenParts([.. Shapes.Select(shape => Part(shape.Mesh, shape.HasPaint))])
            {
                Paint = () => car.Get<CarWear>()?.WholePaint ?? model[CarSlot.Paint],
                Sparks = new SceneObject("Sparks of parts", car) { Transform = { LocalRotation = Angles.FromEuler(-90, 0, 0) } }.Add(
                    new ParticleEmitter(Sparks)
                ),
            }
        );

        BrokenPart Part(Mesh mesh, bool hasPaint)
        {
            var part = new SceneObject(mesh.Name, car);
            part.SetActive(false);
            var renderer = new MeshRenderer
            {
                Mesh = mesh,
                Materials = hasPaint ? [model[CarSlot.Paint], Plastic] : [Plastic],
                VisibleTo = mesh == Splinter || mesh == Chip || mesh == Clip ? SmallVisibleTo : LargeVisibleTo,
            };
            return new BrokenPart(part.Add(renderer)) { HasPaint = hasPaint, Radius = mesh == WheelTrim ? WheelTrimRadius : 0 };
        }
    }
}
