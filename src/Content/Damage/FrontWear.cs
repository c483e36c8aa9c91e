using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Damage;

/// <summary>
/// What blows to a car's front have loosened since the last repair. They spring its bonnet, which then stands open so far that it shows
/// over the roof, and tear its bumper off on one side.
/// </summary>
internal sealed class FrontWear(CarModel model)
{
    /// <summary>Degrees by which the bonnet is open at each stage, and metres by which it has crumpled.</summary>
    private static readonly (float Angle, float Crush)[] Stages = [(8, 0.2f), (13, 0.26f), (19, 0.4f)];

    /// <summary>Metres: the middle of the crumpled part, on the side that was hit.</summary>
    private static readonly Vector3 CrushedAt = new(0.2f, 0.65f, 0);

    /// <summary>Metres: half the width of the crumpled part.</summary>
    private const float CrushedHalfWidth = 0.3f;

    /// <summary>See <see cref="Dent.Folding"/>.</summary>
    private const float FoldsOfLid = 0.25f;

    /// <summary>Share of a push that has to go backwards.</summary>
    private const float FromAhead = 0.5f;

    /// <summary>Half the bonnet's width relative to the car's.</summary>
    private const float HalfWidth = 0.33f;

    /// <summary>Degrees by which the bonnet is askew.</summary>
    private const float Askew = 5;

    /// <summary>Metres between the windscreen and the hinges.</summary>
    private const float FromWindow = 0.07f;

    /// <summary>Metres from the lamps up to the bonnet's edge.</summary>
    private const float AboveLamps = 0.03f;

    /// <summary>Metres by which a flat nose falls to that edge.</summary>
    private const float Fall = 0.25f;

    /// <summary>Of the engine bay, in metres.</summary>
    private const float BayDepth = 0.3f;

    /// <summary>The stage from which the bumper hangs.</summary>
    private const int BumperStage = 2;

    /// <summary>Degrees by which the bumper hangs down.</summary>
    private const float Droop = 5;

    /// <summary>Degrees by which the bumper sticks out.</summary>
    private const float StandsOut = 7;

    /// <summary>Metres from the bumper's upper edge to the lamps.</summary>
    private const float UnderLamps = 0.13f;

    /// <summary>Metres from the front wheels to the bumper's ends.</summary>
    private const float FromWheel = 0.06f;

    /// <summary>Metres. Dents move the lamps later on.</summary>
    private readonly float _lampHeight = model.Lamps[CarSlot.HeadLamp].Places.Average(static lamp => lamp.Transform.LocalPosition.Y);

    private readonly BlowCounter _blows = new(0.4f, 1.4f, 2.3f);

    /// <summary>What has come loose.</summary>
    public LoosePanel[] Panels { get; private set; } = [];

    /// <param name="place">Of the hit, in the car's own space.</param>
    /// <param name="push">Its horizontal direction.</param>
    /// <param name="whole">The car's mesh without damage.</param>
    /// <returns>Whether more has come loose.</returns>
    public bool Add(Vector3 place, Vector3 push, float strength, Mesh whole)
    {
        if (place.Z < 0 || -push.Z < FromAhead || !_blows.Add(strength))
            return false;
        var side = place.X < 0 ? -1 : 1;
        var bonnet = Open(whole, Stages[_blows.Stage - 1], side);
        Panels = _blows.Stage < BumperStage ? [bonnet] : [bonnet, Bumper(side)];
        return true;
    }

    public void Repair()
    {
        _blows.Reset();
        Panels = [];
    }

    private LoosePanel Bumper(int side)
    {
        var (top, back) = (_lampHeight - UnderLamps, model.Wheels.Max(static wheel => wheel.Hub.Transform.LocalPosition.Z + wheel.Radius));
        return new(
            new(float.NegativeInfinity, float.NegativeInfinity, back + FromWheel),
            new(float.PositiveInfinity, top, float.PositiveInfinity),
            new(-side * model.Size.X / 2, top, back),
            Angles.FromEuler(0, -side * StandsOut, -side * Droop)
        )
        {
            HasPaintedFrame = true,
            LampsTo = top,
        };
    }

    private LoosePanel Open(Mesh whole, (float Angle, float Crush) stage, int side)
    {
        var window = whole.Parts[(int)CarSlot.Glass].Max(corner => whole.Vertices[(int)corner].Position.Z);
        var (halfWidth, hinge) = (HalfWidth * model.Size.X, window + FromWindow);
        var top = 0f;
        foreach (var corner in whole.Parts[(int)CarSlot.Paint])
            if (whole.Vertices[(int)corner].Position is var place && place.Z > hinge && MathF.Abs(place.X) < halfWidth)
                top = MathF.Max(top, place.Y);
        return new(
            new(-halfWidth, MathF.Min(_lampHeight + AboveLamps, top - Fall), hinge),
            new(halfWidth, float.PositiveInfinity, float.PositiveInfinity),
            new(0, top, hinge),
            Angles.FromEuler(-stage.Angle, 0, side * Askew)
        )
        {
            HasPaintedFrame = true,
            LampsTo = float.NegativeInfinity,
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
