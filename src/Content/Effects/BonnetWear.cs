using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Effects;

/// <summary>
/// Counts the blows to a car's front since the last repair. They spring its bonnet, which then stands open so far that it shows
/// over the roof.
/// </summary>
internal sealed class BonnetWear(CarModel model)
{
    /// <summary>
    /// The sum of blows from which the bonnet is open, where 1 is the hardest one, by how many degrees, and by how many metres it has
    /// crumpled.
    /// </summary>
    private static readonly (float From, float Angle, float Crush)[] Stages = [(0.3f, 8, 0.2f), (0.9f, 15, 0.3f), (1.7f, 19, 0.4f)];

    /// <summary>Metres: the middle of the crumpled part, on the side that was hit, and half its width.</summary>
    private static readonly Vector3 CrushedAt = new(0.2f, 0.65f, 0);
    private const float CrushedHalfWidth = 0.3f;

    /// <summary>See <see cref="Dent.Folding"/>.</summary>
    private const float FoldsOfLid = 0.25f;

    /// <summary>Share of a push that has to go backwards.</summary>
    private const float FromAhead = 0.5f;

    /// <summary>Half the bonnet's width relative to the car's, and the degrees by which it is askew.</summary>
    private const float HalfWidth = 0.33f,
        Askew = 5;

    /// <summary>Metres between the windscreen and the hinges, and from the lamps up to the bonnet's edge, and how far a flat nose falls to it.</summary>
    private const float FromWindow = 0.07f,
        AboveLamps = 0.03f,
        Fall = 0.25f;

    /// <summary>Of the engine bay, in metres.</summary>
    private const float BayDepth = 0.3f;

    private float _blows;
    private int _stage;

    public LoosePanel? Bonnet { get; private set; }

    /// <param name="place">Of the hit, in the car's own space.</param>
    /// <param name="push">Its horizontal direction.</param>
    /// <param name="whole">The car's mesh without damage.</param>
    /// <returns>Whether the bonnet has moved.</returns>
    public bool Add(Vector3 place, Vector3 push, float strength, Mesh whole)
    {
        if (place.Z < 0 || -push.Z < FromAhead)
            return false;
        _blows += strength;
        var stage = Stages.Count(stage => _blows >= stage.From);
        if (stage == _stage)
            return false;
        _stage = stage;
        Bonnet = Open(whole, Stages[stage - 1], place.X < 0 ? -1 : 1);
        return true;
    }

    public void Repair() => (_blows, _stage, Bonnet) = (0, 0, null);

    private LoosePanel Open(Mesh whole, (float From, float Angle, float Crush) stage, int side)
    {
        var window = whole.Parts[(int)CarSlot.Glass].Max(corner => whole.Vertices[(int)corner].Position.Z);
        var lamps = model.Lamps[CarSlot.HeadLamp].Places.Average(static lamp => lamp.Transform.LocalPosition.Y);
        var (halfWidth, hinge) = (HalfWidth * model.Size.X, window + FromWindow);
        var top = 0f;
        foreach (var corner in whole.Parts[(int)CarSlot.Paint])
            if (whole.Vertices[(int)corner].Position is var place && place.Z > hinge && MathF.Abs(place.X) < halfWidth)
                top = MathF.Max(top, place.Y);
        return new(
            new(-halfWidth, MathF.Min(lamps + AboveLamps, top - Fall), hinge),
            new(halfWidth, float.PositiveInfinity, float.PositiveInfinity),
            new(0, top, hinge),
            Angles.FromEuler(-stage.Angle, 0, side * Askew)
        )
        {
            HasPaintedFrame = true,
            Hollow = BayDepth,
            Inside = new(() => new EngineBay(whole, halfWidth, hinge).Build()),
            Dents =
            [
                new(CrushedAt with { X = side * CrushedAt.X }, -Vector3.UnitZ, -whole.Max.Z, CrushedHalfWidth, stage.Crush)
                {
                    Folding = FoldsOfLid,
                },
            ],
        };
    }
}
