using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Damage;

/// <summary>What has come loose or broken at the rear of a car, in the car's own space.</summary>
internal sealed class RearDamage
{
    /// <summary>Height of the bumper's upper edge, relative to that of the tail lamps.</summary>
    private const float TopUnderLamps = 0.88f;

    /// <summary>Metres from the rear wheels to the bumper's ends.</summary>
    private const float FromWheel = 0.08f;

    /// <summary>Metres from the middle within which the hollow of the number plate lies.</summary>
    private const float HollowHalfWidth = 0.4f;

    /// <summary>Half the boot lid's width relative to the car's.</summary>
    private const float BootHalfWidth = 0.44f;

    /// <summary>Metres.</summary>
    private const float MinBootLength = 0.35f;

    /// <summary>Metres.</summary>
    private const float MaxBootLength = 0.8f;

    /// <summary>Degrees by which the boot lid is askew.</summary>
    private const float BootAskew = 4;

    /// <summary>Metres across, up to which a painted surface belongs to an upright fin.</summary>
    private const float MaxFinWidth = 0.06f;

    /// <summary>Metres by which a fin reaches ahead of the lid that it holds shut. The pillars beside a rear window reach less far.</summary>
    private const float MinFinAhead = 0.3f;

    /// <summary>Metres above the lid from which on everything is a wing.</summary>
    private const float UnderWing = 0.03f;

    /// <summary>Metres under the roof, which a hatchback has there.</summary>
    private const float UnderRoof = 0.03f;

    /// <summary>Metres from the middle at which a broken lamp begins.</summary>
    private const float LampFrom = 0.28f;

    /// <summary>Metres above the road.</summary>
    private const float MaxFloor = 0.35f;

    /// <summary>Metres: the size of the steel beam behind the bumper.</summary>
    private static readonly Vector3 BeamSize = new(1.2f, 0.085f, 0.06f);

    /// <summary>Metres from the bumper's upper edge down to the beam.</summary>
    private const float BeamUnderEdge = 0.15f;

    /// <summary>Metres from the skin to the beam.</summary>
    private const float BeamInside = 0.015f;

    /// <summary>Metres: the size of the brackets that hold the beam.</summary>
    private static readonly Vector3 Bracket = new(0.09f, 0.15f, 0.05f);

    /// <summary>Metres: the size of the holes between them.</summary>
    private static readonly Vector3 Hole = new(0.06f, 0.035f, 0.01f);

    private const float BracketFromMiddle = 0.43f;
    private const float HolesApart = 0.14f;

    private static readonly uint DeadLamp = Color.Hex(0x240C0C).ToRgba();

    private readonly List<LoosePanel> _panels = [];
    private readonly CarModel _model;
    private readonly int _lampSide;

    /// <param name="whole">The car's mesh without damage.</param>
    /// <param name="lampHeight">Of the brake lamps on the whole car, in metres.</param>
    /// <param name="lampSide">The side of the dead lamp: -1 for left, 1 for right.</param>
    /// <param name="bumperSide">The side on which the bumper has come off.</param>
    public RearDamage(CarModel model, Mesh whole, RearStage stage, float lampHeight, int lampSide, int bumperSide)
    {
        (_model, _lampSide) = (model, lampSide);
        var front = model.Wheels.Min(static wheel => wheel.Hub.Transform.LocalPosition.Z - wheel.Radius) - FromWheel;
        var top = BelowPlate(whole, lampHeight * TopUnderLamps, front);
        OpenBoot(whole, top, stage.BootAngle);
        var angle = stage.BumperAngle ?? 0;
        // One that still hangs on the car would be pierced by its beam.
        if (stage.BumperAngle == null)
            Beam = FindBeam(whole, top, front);
        _panels.Add(
            new(
                new(float.NegativeInfinity),
                new(float.PositiveInfinity, top, front),
                new(-bumperSide * model.Size.X / 2, top, front),
                Angles.FromEuler(0, bumperSide * angle, -bumperSide * angle)
            )
            {
                IsLost = stage.BumperAngle == null,
                HasPaintedFrame = true,
                LampsTo = UnderLamps(whole, top),
            }
        );
    }

    /// <summary>The middle of the beam that a lost bumper bares.</summary>
    public Vector3? Beam { get; }

    public Vector3 Move(Vector3 point)
    {
        foreach (var panel in _panels)
            if (panel.Move(point) is var moved && moved != point)
                return moved;
        return point;
    }

    /// <summary>Shows the damage in a copy of one of the car's meshes.</summary>
    public void Apply(List<Vertex> vertices, uint[][] parts, float tolerance)
    {
        BreakLamp(vertices, parts);
        foreach (var panel in _panels)
            panel.TakeOff(vertices, parts, tolerance);
        if (Beam is { } beam)
            AddBeam(beam, vertices, parts);
        CloseFloor(vertices, parts);
    }

    /// <summary>Switches the glow of the lamps.</summary>
    public static void ShowLamps(CarModel model, RearDamage? damage)
    {
        foreach (var lamp in model.Lamps[CarSlot.BrakeLamp].Places)
            lamp.SetActive(damage?.Breaks(lamp.Transform.LocalPosition) != true);
    }

    /// <summary>Whether a lamp of the whole car is the broken one.</summary>
    public bool Breaks(Vector3 lamp) => lamp.Z < 0 && lamp.X * _lampSide > 0;

    private void BreakLamp(List<Vertex> vertices, uint[][] parts)
    {
        var (lit, dead) = (new List<uint>(), new List<uint>(parts[(int)CarSlot.Trim]));
        var lamp = parts[(int)CarSlot.BrakeLamp];
        for (var i = 0; i < lamp.Length; i += 3)
        {
            var isBroken = lamp.AsSpan(i, 3).ToArray().Average(corner => vertices[(int)corner].Position.X) * _lampSide > LampFrom;
            for (var j = i; j < i + 3; j++)
                if (isBroken)
                {
                    dead.Add((uint)vertices.Count);
                    vertices.Add(vertices[(int)lamp[j]] with { Rgba = DeadLamp });
                }
                else
                    lit.Add(lamp[j]);
        }
        (parts[(int)CarSlot.BrakeLamp], parts[(int)CarSlot.Trim]) = ([.. lit], [.. dead]);
    }

    private static void AddBeam(Vector3 place, List<Vertex> vertices, uint[][] parts)
    {
        var mesh = new MeshBuilder { Color = Color.Hex(0x3C4046) };
        mesh.Box(place, BeamSize);
        mesh.Color = Color.Hex(0x2A2D31);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            mesh.Box(place + new Vector3(side * BracketFromMiddle, 0, 0), Bracket);
        mesh.Color = Color.Hex(0x08090A);
        for (var x = -2; x <= 2; x++)
            mesh.Box(place + new Vector3(x * HolesApart, 0, -BeamSize.Z / 2), Hole);
        var (beam, first) = (mesh.Build("bumper beam"), (uint)vertices.Count);
        vertices.AddRange(beam.Vertices);
        parts[(int)CarSlot.Trim] = [.. parts[(int)CarSlot.Trim], .. beam.Parts[0].Select(corner => corner + first)];
    }

    /// <summary>Shows the floor from above as well, since one sees it where the bumper was.</summary>
    private static void CloseFloor(List<Vertex> vertices, uint[][] parts)
    {
        var trim = parts[(int)CarSlot.Trim];
        var closed = new List<uint>(trim);
        for (var i = 0; i < trim.Length; i += 3)
            if (IsFloor(trim[i]) && IsFloor(trim[i + 1]) && IsFloor(trim[i + 2]))
                closed.AddRange([trim[i], trim[i + 2], trim[i + 1]]);
        parts[(int)CarSlot.Trim] = [.. closed];

        bool IsFloor(uint corner) => vertices[(int)corner] is var vertex && vertex.Position.Y < MaxFloor && vertex.Normal.Y < 0;
    }

    /// <summary>The lower edge of the lamps that reach above the bumper, and stay on the car.</summary>
    private static float UnderLamps(Mesh whole, float top)
    {
        var lamp = whole.Parts[(int)CarSlot.BrakeLamp];
        for (var i = 0; i < lamp.Length; i += 3)
        {
            var (a, b, c) = (HeightOf(lamp[i]), HeightOf(lamp[i + 1]), HeightOf(lamp[i + 2]));
            if (MathF.Min(a, MathF.Min(b, c)) is var low && low < top && MathF.Max(a, MathF.Max(b, c)) >= top)
                // From the start again: the next triangle below may have come before.
                (top, i) = (low, -3);
        }
        return top;

        float HeightOf(uint corner) => whole.Vertices[(int)corner].Position.Y;
    }

    /// <summary>The place of the beam, which never reaches below the painted skin that has covered it.</summary>
    /// <param name="top">Of the bumper.</param>
    private static Vector3 FindBeam(Mesh whole, float top, float front)
    {
        var bottom = top;
        foreach (var corner in whole.Parts[(int)CarSlot.Paint])
            if (whole.Vertices[(int)corner].Position is var place && place.Z < front && MathF.Abs(place.X) < HollowHalfWidth)
                bottom = MathF.Min(bottom, place.Y);
        var height = MathF.Max(top - BeamUnderEdge, bottom + BeamSize.Y / 2);
        return new(0, height, TailAt(whole, height) + BeamInside + BeamSize.Z / 2);
    }

    /// <summary>The rear end of the car's skin in the middle, near a height.</summary>
    private static float TailAt(Mesh whole, float height)
    {
        var tail = 0f;
        foreach (var corner in whole.Parts[(int)CarSlot.Paint])
            if (
                whole.Vertices[(int)corner].Position is var place
                && MathF.Abs(place.X) < HollowHalfWidth
                && MathF.Abs(place.Y - height) < 0.12f
            )
                tail = MathF.Min(tail, place.Z);
        return tail == 0 ? whole.Min.Z : tail;
    }

    /// <summary>
    /// The lid begins behind the rear window, and its lower edge is that of the bumper. A wing moves with it, unless its fins
    /// stand on the body ahead of the lid as well: these keep it shut.
    /// </summary>
    private void OpenBoot(Mesh whole, float bottom, float angle)
    {
        var (tail, window, top) = (whole.Min.Z, float.MaxValue, bottom);
        foreach (var corner in whole.Parts[(int)CarSlot.Glass])
            window = MathF.Min(window, whole.Vertices[(int)corner].Position.Z);
        var front = Math.Clamp(window, tail + MinBootLength, tail + MaxBootLength);
        var (halfWidth, highest) = (BootHalfWidth * _model.Size.X, 0f);
        var skin = whole.Parts[(int)CarSlot.Paint];
        for (var i = 0; i < skin.Length; i += 3)
        {
            var (a, b, c) = (PlaceOf(skin[i]), PlaceOf(skin[i + 1]), PlaceOf(skin[i + 2]));
            if (MathF.Max(a.X, MathF.Max(b.X, c.X)) - MathF.Min(a.X, MathF.Min(b.X, c.X)) <= MaxFinWidth)
                continue;
            foreach (var place in (ReadOnlySpan<Vector3>)[a, b, c])
                if (place.Z < front && MathF.Abs(place.X) < halfWidth)
                    top = MathF.Max(top, place.Y);
        }
        foreach (ref readonly var vertex in whole.Vertices.AsSpan())
            if (vertex.Position.Z < front)
                highest = MathF.Max(highest, vertex.Position.Y);
        var (hinge, turn) = (new Vector3(-_lampSide * halfWidth, top, front), Angles.FromEuler(angle, 0, _lampSide * BootAskew));
        var under = top + UnderWing;
        var hasWing = highest > under && highest < whole.Max.Y - UnderRoof;
        if (hasWing && IsHeldShut())
            return;
        // Before the lid, which moves to where the wing was.
        if (hasWing)
            _panels.Add(
                new(
                    new(float.NegativeInfinity, under, float.NegativeInfinity),
                    new(float.PositiveInfinity, float.PositiveInfinity, front),
                    hinge,
                    turn
                )
                {
                    HasFrame = false,
                }
            );
        _panels.Add(
            new(new(-halfWidth, bottom, float.NegativeInfinity), new(halfWidth, under, front), hinge, turn)
            {
                HasPaintedFrame = true,
                HasTrimFrame = true,
            }
        );

        Vector3 PlaceOf(uint corner) => whole.Vertices[(int)corner].Position;

        bool IsHeldShut()
        {
            for (var i = 0; i < skin.Length; i += 3)
            {
                var (a, b, c) = (PlaceOf(skin[i]), PlaceOf(skin[i + 1]), PlaceOf(skin[i + 2]));
                if (MathF.Max(a.Z, MathF.Max(b.Z, c.Z)) > front + MinFinAhead && (IsAboveLid(a) || IsAboveLid(b) || IsAboveLid(c)))
                    return true;
            }
            return false;
        }

        bool IsAboveLid(Vector3 place) => place.Y > under && place.Z < front && MathF.Abs(place.X) < halfWidth;
    }

    /// <summary>The bumper's upper edge, moved down if it would cut through the hollow of the number plate.</summary>
    private static float BelowPlate(Mesh whole, float edge, float front)
    {
        var (top, prints) = (edge, whole.Parts[(int)CarSlot.Print]);
        for (var i = 0; i < prints.Length; i += 3)
        {
            var (low, high) = (whole.Vertices[(int)prints[i]].Position, whole.Vertices[(int)prints[i]].Position);
            for (var j = 1; j < 3; j++)
            {
                var corner = whole.Vertices[(int)prints[i + j]].Position;
                (low, high) = (Vector3.Min(low, corner), Vector3.Max(high, corner));
            }
            if (high.Z < front && low.X > -HollowHalfWidth && high.X < HollowHalfWidth && low.Y < edge && high.Y > edge)
                top = MathF.Min(top, low.Y - 0.005f);
        }
        return top;
    }
}
