namespace Slipline.Content.Cars;

// Wheel arches and the flared body around them.
public sealed partial class CarBuilder
{
    private const float LipWidth = 0.04f;
    private const float SwellWidth = 0.17f;
    private const float HousingDepth = 0.48f;
    private const float BonnetEdge = 0.78f;

    private readonly List<(float Z, float Y, float Radius)> _arches = [];

    /// <summary>Opens the arches, with a flat lip and a dark housing each. Round cuts need the fine surface: this comes before anything else.</summary>
    /// <param name="flare">Metres by which the body is flared around the arches.</param>
    /// <param name="lip">The material of the edge; null for paint.</param>
    public CarBuilder Arches(IEnumerable<(float Z, float Y, float Radius)> arches, float flare, Patch? lip)
    {
        var (room, edge) = (Patch.Shade(), Near && lip != null ? lip : _bodyPaint);
        _arches.AddRange(arches);
        foreach (var arch in _arches)
        {
            if (Near && flare > 0)
                foreach (
                    var margin in (float[])[LipWidth + SwellWidth, LipWidth + SwellWidth * 0.62f, LipWidth + SwellWidth * 0.3f, LipWidth]
                )
                    _body.Cut(_skin, margin == LipWidth ? edge : _bodyPaint, Around(arch, margin));
            _body.Cut([edge], room, Near ? Around(arch, 0) : Roughly(arch));
        }
        _body.Mould(
            Vector3.UnitX,
            place => flare * _arches.Max(arch => Swell(FromArch(arch, place))) * Smoothing.Ramp(place.X, 0.6f, 0.8f)
        );
        _bodyForm = new UncutSurface(_body);
        _body.Thin(Fineness, Shine);
        var border = _body.BorderOf(room);
        _body.Remove(room);
        if (!Near)
            return Core();
        foreach (var (z, y, radius) in _arches)
            Housing(z, y, radius * 1.01f);
        RollLip(border);
        return this;
    }

    /// <summary>In the far mesh, one dark block between the wheels replaces the housings and keeps the sun from shining through the car.</summary>
    private CarBuilder Core()
    {
        var (front, rear, top) = (_arches[0].Z + _arches[0].Radius, _arches[^1].Z - _arches[^1].Radius * 1.2f, _arches[0].Y * 1.7f);
        var (bottom, halfWidth) = (_arches[0].Y * 0.55f, _body.Corners.Max(static corner => corner.Position.X) - 0.18f);
        return Block(Patch.Shade(), new(0, (bottom + top) / 2, (front + rear) / 2), new(halfWidth * 2, top - bottom, front - rear));
    }

    private static float FromArch((float Z, float Y, float Radius) arch, Vector3 place) =>
        new Vector2(place.Z - arch.Z, place.Y - arch.Y).Length() - arch.Radius;

    private static Func<PatchedSurface.Corner, float>[] Around((float Z, float Y, float Radius) arch, float margin) =>
        [c => FromArch(arch, c.Position) - margin, c => c.Position.Y > arch.Y + arch.Radius * 0.6f ? BonnetEdge - c.Position.X : -1];

    /// <summary>The arch as a trapezium for the far mesh, where a round cut could fall between two vertices.</summary>
    private static Func<PatchedSurface.Corner, float>[] Roughly((float Z, float Y, float Radius) arch) =>
        [
            static c => BonnetEdge - 0.1f - c.Position.X,
            .. Outline
                .Side(
                    (arch.Z - arch.Radius * 1.25f, 0),
                    (arch.Z + arch.Radius * 1.25f, 0),
                    (arch.Z + arch.Radius * 0.6f, arch.Y * 1.9f),
                    (arch.Z - arch.Radius * 0.6f, arch.Y * 1.9f)
                )
                .Edges(),
        ];

    /// <summary>The profile of the flare, from 1 on the lip to 0 where the body begins. A kink in it would tear every reflection.</summary>
    private static float Swell(float fromArch) => Smoothing.Ramp(fromArch, LipWidth + SwellWidth, -LipWidth * 0.5f);

    private void RollLip(List<(int A, int B)> border)
    {
        var inside = Patch.Rubber();
        foreach (var (p, q) in OpenEdges(border))
            _body.Wall(p, q, q with { X = q.X - 0.05f }, p with { X = p.X - 0.05f }, inside);
    }

    /// <summary>The edges of a removed patch where the surface goes on.</summary>
    private List<(Vector3 From, Vector3 To)> OpenEdges(List<(int A, int B)> border)
    {
        var left = _body.Triangles.SelectMany(static t => ((int, int)[])[(t.A, t.B), (t.B, t.C), (t.C, t.A)]).ToHashSet();
        return
        [
            .. border
                .Where(edge => left.Contains((edge.B, edge.A)))
                .Select(edge => (_body.Corners[edge.A].Position, _body.Corners[edge.B].Position)),
        ];
    }

    /// <summary>Builds the wheel housing: half a cylinder over the wheel, open to the side.</summary>
    private void Housing(float z, float y, float radius)
    {
        const int Pieces = 6;
        var shade = Patch.Shade();
        // Beyond the body's lower edge, it would hang out under the floor.
        var (front, rear) = (LastBeside(-0.075f, 0.01f), LastBeside(1.075f, -0.01f));
        for (var i = 0; i < Pieces; i++)
        {
            var (p, q) = (At(i), At(i + 1));
            var (deepP, deepQ) = (UnderBonnet(p), UnderBonnet(q));
            _body.Wall(q, p, deepP, deepQ, shade, shine: Vector3.UnitX);
            _body.Wall(new(HousingDepth, y - 0.1f, z), deepQ, deepP, new(HousingDepth, y, z), shade);
        }

        Vector3 UnderBonnet(Vector3 place) =>
            new(HousingDepth, MathF.Min(place.Y, (_bodyForm.FromTop(HousingDepth, place.Z)?.Position.Y ?? 9) - 0.02f), place.Z);

        Vector3 At(int i)
        {
            var place = OnArch(float.Lerp(front, rear, i / (float)Pieces));
            return place with { X = (BodyAt(place)?.X ?? 0.7f) - 0.02f };
        }

        float LastBeside(float turn, float step)
        {
            for (var i = 0; i < 20 && BodyAt(OnArch(turn)) == null; i++)
                turn += step;
            return turn;
        }

        Vector3? BodyAt(Vector3 place) => _bodyForm.FromSide(place.Z, place.Y)?.Position;

        // In half turns from the front end.
        Vector3 OnArch(float turn)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * turn);
            return new(0, y + sin * radius, z + cos * radius);
        }
    }
}
