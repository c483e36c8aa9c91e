using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Effects;

/// <summary>A rear bumper that has come off on the left and hangs askew, in the car's own space.</summary>
internal sealed class LooseBumper
{
    /// <summary>Height of its upper edge, relative to that of the tail lamps, and its distance from the rear wheels in metres.</summary>
    private const float TopUnderLamps = 0.88f,
        FromWheel = 0.08f;

    /// <summary>Degrees by which it hangs down and sticks out.</summary>
    private const float Droop = 5.5f,
        StandsOut = 7;

    /// <summary>Metres by which the beam behind it is smaller.</summary>
    private const float Beam = 0.035f;

    /// <summary>Metres from the middle within which the hollow of the number plate lies.</summary>
    private const float HollowHalfWidth = 0.4f;

    private static readonly uint BeamColor = Color.Hex(0x17181B).ToRgba();

    private readonly float _top,
        _front;
    private readonly Vector3 _hinge;
    private readonly Quaternion _turn = Angles.FromEuler(0, -StandsOut, Droop);

    /// <param name="whole">The car's mesh without damage.</param>
    public LooseBumper(CarModel model, Mesh whole)
    {
        _top = model.Lamps[CarSlot.BrakeLamp].Places.Average(static lamp => lamp.Transform.LocalPosition.Y) * TopUnderLamps;
        _front = model.Wheels.Min(static wheel => wheel.Hub.Transform.LocalPosition.Z - wheel.Radius) - FromWheel;
        _top = AbovePlate(whole);
        _hinge = new Vector3(model.Size.X / 2, _top, _front);
    }

    public Vector3 Move(Vector3 point) => Holds(point) ? _hinge + Vector3.Transform(point - _hinge, _turn) : point;

    /// <summary>Cuts the bumper out of the parts of a mesh, moves it, and leaves a dark beam in its place.</summary>
    public void TakeOff(List<Vertex> vertices, uint[][] parts)
    {
        var beam = new List<uint>();
        for (var i = 0; i < (int)CarSlot.HeadLamp; i++)
        {
            parts[i] = new MeshSplitter(vertices, (a, b) => Crossing(a.Y, b.Y, _top)).Split(parts[i]);
            parts[i] = new MeshSplitter(vertices, (a, b) => Crossing(a.Z, b.Z, _front)).Split(parts[i]);
            Hang(vertices, parts[i], i == (int)CarSlot.Paint ? beam : null);
        }
        parts[(int)CarSlot.Trim] = [.. parts[(int)CarSlot.Trim], .. beam];
    }

    /// <summary>The upper edge, moved up if it would cut through the shaded hollow of the number plate.</summary>
    private float AbovePlate(Mesh whole)
    {
        var (top, stickers) = (_top, whole.Parts[(int)CarSlot.Sticker]);
        for (var i = 0; i < stickers.Length; i += 3)
        {
            var (low, high) = (whole.Vertices[(int)stickers[i]].Position, whole.Vertices[(int)stickers[i]].Position);
            for (var j = 1; j < 3; j++)
            {
                var corner = whole.Vertices[(int)stickers[i + j]].Position;
                (low, high) = (Vector3.Min(low, corner), Vector3.Max(high, corner));
            }
            if (high.Z < _front && low.X > -HollowHalfWidth && high.X < HollowHalfWidth && low.Y < _top && high.Y > _top)
                top = MathF.Max(top, high.Y + 0.005f);
        }
        return top;
    }

    private void Hang(List<Vertex> vertices, uint[] triangles, List<uint>? beam)
    {
        var moved = new Dictionary<uint, uint>();
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var corners = triangles.AsSpan(i, 3);
            if (!Holds((vertices[(int)corners[0]].Position + vertices[(int)corners[1]].Position + vertices[(int)corners[2]].Position) / 3))
                continue;
            foreach (ref var corner in corners)
            {
                if (!moved.TryGetValue(corner, out var copy))
                {
                    var vertex = vertices[(int)corner];
                    copy = moved[corner] = (uint)vertices.Count;
                    vertices.Add(
                        vertex with
                        {
                            Position = _hinge + Vector3.Transform(vertex.Position - _hinge, _turn),
                            Normal = Vector3.Transform(vertex.Normal, _turn),
                        }
                    );
                    vertices[(int)corner] = vertex with { Position = vertex.Position - vertex.Normal * Beam, Rgba = BeamColor };
                }
                beam?.Add(corner);
                corner = copy;
            }
        }
    }

    private bool Holds(Vector3 point) => point.Y < _top && point.Z < _front;

    private static float Crossing(float from, float to, float at) => from < at != to < at ? (at - from) / (to - from) : 0;
}
