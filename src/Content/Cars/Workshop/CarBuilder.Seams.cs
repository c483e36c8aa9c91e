using Slipline.Content.Painting;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

// Panel gaps: dark lines on transparent strips, since modelled gaps would flicker at a distance.
public sealed partial class CarBuilder
{
    private const float StripWidth = 0.03f;
    private const float Piece = 0.3f;
    private const float CornerReach = 0.16f;

    /// <summary>On the road, a true gap would be lost.</summary>
    private float GapWidth => _detail == CarDetail.Studio ? 0.012f : 0.017f;

    /// <summary>Metres above the paint. A coarser surface needs more of it.</summary>
    private float Lift => PrintedDriver == null ? 0.003f : 0.006f;

    /// <summary>Fine enough for a sharp line in the garage.</summary>
    private const float StripPixelsAMetre = 1100;

    /// <summary>The reach of the shade in a roof channel.</summary>
    private const float ChannelShade = 0.013f;

    /// <summary>The reach of the light on the channel's edge.</summary>
    private const float ChannelLight = 0.007f;

    /// <summary>How far that light lies beside the channel's middle.</summary>
    private const float ChannelEdge = 0.023f;

    /// <summary>The width of a roof channel.</summary>
    private const float ChannelWidth = 0.075f;

    private const float CreaseWidth = 0.05f;
    private const float CreaseLight = 0.006f;

    /// <summary>Pieces of a round corner, and the share of the lift by which a strip may sink towards the paint between two of its points.</summary>
    private (int Corner, float Sag, int Halvings) SeamDetail => _detail == CarDetail.Studio ? (7, 0.15f, 6) : (2, 0.6f, 4);

    /// <summary>A panel gap on the right side, through (z, y).</summary>
    public CarBuilder SideGap(params (float Z, float Y)[] line) => Gap(static (f, p) => f.FromSide(p.X, p.Y), line);

    /// <summary>A panel gap seen from above, through (x, z).</summary>
    public CarBuilder TopGap(params (float X, float Z)[] line) => Gap(static (f, p) => f.FromTop(p.X, p.Y), line);

    /// <summary>A panel gap on the tail, through (x, y).</summary>
    public CarBuilder RearGap(params (float X, float Y)[] line) => Gap(static (f, p) => f.FromRear(p.X, p.Y), line);

    /// <summary>A wide channel pressed into the roof, seen from above, through (x, z).</summary>
    public CarBuilder RoofChannel(params (float X, float Z)[] line) =>
        Strip(
            nameof(RoofChannel),
            ChannelWidth,
            static across =>
                across < ChannelEdge - ChannelLight
                    ? Color.Black.WithAlpha(0.6f * Pictures.Bell(across, ChannelShade))
                    : Color.White.WithAlpha(0.6f * Pictures.Bell(across - ChannelEdge, ChannelLight)),
            p => _cabinForm.FromTop(p.X, p.Y),
            line
        );

    /// <summary>A sharp edge pressed into the side, through (z, y), with light on it and shade below.</summary>
    public CarBuilder Crease(params (float Z, float Y)[] line) =>
        Strip(
            nameof(Crease),
            CreaseWidth,
            static across =>
                across > 0
                    ? Color.White.WithAlpha(0.4f * Pictures.Bell(across - CreaseLight, CreaseLight))
                    : Color.Black.WithAlpha(0.4f * Smoothing.Ramp(-across, CreaseWidth / 2, 0)),
            p => _bodyForm.FromSide(p.X, p.Y),
            line
        );

    /// <summary>On traffic, which has upright sides, a gap may reach up into the cabin.</summary>
    private CarBuilder Gap(Func<UncutSurface, Vector2, PatchedSurface.Corner?> place, (float, float)[] line) =>
        Strip(
            $"{nameof(Gap)} {GapWidth}",
            StripWidth,
            across =>
                Color.Black.WithAlpha(
                    MathF.Max(
                        0.95f * Smoothing.Ramp(MathF.Abs(across), GapWidth * 0.6f, GapWidth * 0.3f),
                        0.3f * Pictures.Bell(across, GapWidth)
                    )
                ),
            p => place(_bodyForm, p) ?? (PrintedDriver == null ? null : place(_cabinForm, p)),
            line
        );

    /// <summary>A printed strip along a line of a view. Its colour depends on the distance from the line.</summary>
    private CarBuilder Strip(
        string name,
        float width,
        Func<float, Color> across,
        Func<Vector2, PatchedSurface.Corner?> place,
        (float, float)[] line
    )
    {
        if (!Near)
            return this;
        var map = _prints.Add(name, new(-width * 2), new(width * 2), (at, _) => across(at.X), StripPixelsAMetre);
        var strip = new Patch(CarSlot.Sticker) { Map = corner => map(new(corner.Along, 0)) };
        Ribbon(strip, width, Lift, place, Rounded([.. line.Select(static p => new Vector2(p.Item1, p.Item2))]));
        return this;
    }

    /// <summary>The same line with its corners rounded.</summary>
    private Vector2[] Rounded(Vector2[] line)
    {
        var round = new List<Vector2> { line[0] };
        for (var i = 1; i + 1 < line.Length; i++)
        {
            var (into, away) = (line[i - 1] - line[i], line[i + 1] - line[i]);
            var reach = MathF.Min(CornerReach, MathF.Min(into.Length(), away.Length()) * 0.45f);
            var (from, to) = (line[i] + Vector2.Normalize(into) * reach, line[i] + Vector2.Normalize(away) * reach);
            for (var j = 0; j <= SeamDetail.Corner; j++)
            {
                var t = j / (float)SeamDetail.Corner;
                round.Add(Vector2.Lerp(Vector2.Lerp(from, line[i], t), Vector2.Lerp(line[i], to, t), t));
            }
        }
        return [.. round, line[^1]];
    }

    /// <summary>A strip that lies on the surface along a line of a view, bent wherever the surface bends.</summary>
    private void Ribbon(Patch patch, float width, float lift, Func<Vector2, PatchedSurface.Corner?> place, Vector2[] line)
    {
        var path = new List<PatchedSurface.Corner>();
        for (var i = 0; i + 1 < line.Length; i++)
        {
            var pieces = Math.Max(1, (int)MathF.Round(Vector2.Distance(line[i], line[i + 1]) / Piece));
            for (var j = 0; j < pieces; j++)
                Follow(
                    Vector2.Lerp(line[i], line[i + 1], j / (float)pieces),
                    Vector2.Lerp(line[i], line[i + 1], (j + 1f) / pieces),
                    SeamDetail.Halvings
                );
        }
        if (place(line[^1]) is { } end)
            path.Add(end);
        for (var i = 0; i < path.Count; i++)
        {
            var along = path[Math.Min(i + 1, path.Count - 1)].Position - path[Math.Max(i - 1, 0)].Position;
            if (along.LengthSquared() < 1e-10f)
                along = Vector3.UnitZ;
            var (position, normal, _) = path[i];
            var side = Vector3.Normalize(Vector3.Cross(normal, along)) * width / 2;
            var corner = _body.Add(position + normal * lift - side, normal, -width / 2);
            _body.Add(position + normal * lift + side, normal, width / 2);
            if (i == 0)
                continue;
            _body.Add(corner - 2, corner, corner + 1, patch);
            _body.Add(corner - 2, corner + 1, corner - 1, patch);
        }

        void Follow(Vector2 from, Vector2 to, int finer)
        {
            if (place(from) is not { } start || place(to) is not { } end)
                return;
            if (
                finer > 0
                && place((from + to) / 2) is { } middle
                && Vector3.Distance(start.Position, end.Position) > width
                && MathF.Abs(Vector3.Dot(middle.Position - (start.Position + end.Position) / 2, middle.Normal)) > lift * SeamDetail.Sag
            )
            {
                Follow(from, (from + to) / 2, finer - 1);
                Follow((from + to) / 2, to, finer - 1);
                return;
            }
            path.Add(start);
        }
    }
}
