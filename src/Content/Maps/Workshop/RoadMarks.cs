/*
 * Paints flat marks onto the near mesh of the road, one station at a time. RoadSurface calls Add
 * for each station once that station's strips are laid; Add chooses the kinds of mark by the
 * station's number and its stretch, and hands each to its own method. These methods work in road
 * space, metres along and to the right, and end in Point, which turns such a place into a vertex.
 * Random choices are keyed by station, so a rebuild gives the same marks. The caller sets the
 * builder's part first, and must set its colour again afterwards.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>
/// Skid marks, lane arrows, bus lanes, the borders of districts, drains, the joints of bridges, and cracks sealed with tar. They pass quickly, which lets the player judge the speed. They
/// belong to the road's mesh and material, so they add no draw call.
/// </summary>
internal sealed class RoadMarks(RoadLayout road)
{
    /// <summary>Metres above the asphalt: enough to avoid z-fighting as far as the near mesh is drawn.</summary>
    private const float Lift = 0.02f;

    // Stations from one mark to the next.
    private const int SkidEvery = 11;
    private const int ArrowEvery = 72;
    /// <summary>
    /// This and the four below divide the 24 stations of a piece. The loop has whole pieces, so
    /// their spacing stays even where it closes.
    /// </summary>
    private const int WordEvery = 24;
    private const int DrainEvery = 6;
    private const int JointEvery = 8;
    private const int CrackEvery = 3;
    private const int SeamEvery = 4;

    // Metres.
    private const float TyreWidth = 0.2f;
    private const float Gauge = 1.5f;
    private const float MinSkidLength = 9;
    private const float MaxSkidLength = 34;
    private const float MaxSwerve = 1.6f;
    private const float SealWidth = 0.08f;
    private const float MaxWander = 0.9f;
    private const float SeamStep = 2.6f;
    private const float SeamWander = 0.22f;

    private const int SkidSegments = 6;
    /// <summary>
    /// Cracks uses rolls 0 to this number for the corners of a crack, and rolls from 20 on for a
    /// seam. Keep it below 20, or the two share rolls.
    /// </summary>
    private const int CrackSegments = 9;
    private const int MinSeamLength = 3;
    /// <summary>
    /// In steps of SeamStep, so the longest seam is 14 * 2.6 = 36.4 m.
    /// </summary>
    private const int MaxSeamLength = 14;
    private const float SkidChance = 0.55f;
    private const float CrackChance = 0.3f;
    private const float DesertCrackChance = 0.8f;
    private const float SeamChance = 0.6f;

    /// <summary>
    /// Skid marks fade to this at both ends, so it has to match the asphalt of RoadSurface.
    /// </summary>
    private static readonly Color Asphalt = Color.Hex(0x5A5A5E);
    private static readonly Color Rubber = Color.Hex(0x303034);
    private static readonly Color Tar = Color.Hex(0x343439);
    private static readonly Color Paint = Color.Hex(0xDCDAD2);
    private static readonly Color Iron = Color.Hex(0x303136);
    private static readonly Color Steel = Color.Hex(0x707276);

    // Across the painted lane.
    private const float LetterWidth = 0.72f;
    private const float LetterGap = 0.2f;
    private const float LetterLength = 2.8f;

    /// <summary>The strokes of the word BUS as shares of a letter: left, right, start and end.</summary>
    private static readonly (float Left, float Right, float From, float To)[][] Word =
    [
        [
            (0, 0.22f, 0, 1),
            (0, 0.9f, 0, 0.13f),
            (0, 0.9f, 0.44f, 0.57f),
            (0, 0.9f, 0.87f, 1),
            (0.78f, 1, 0.08f, 0.47f),
            (0.78f, 1, 0.54f, 0.92f),
        ],
        [(0, 0.22f, 0, 1), (0.78f, 1, 0, 1), (0, 1, 0, 0.13f)],
        [(0, 1, 0, 0.13f), (0, 1, 0.44f, 0.57f), (0, 1, 0.87f, 1), (0.78f, 1, 0, 0.5f), (0, 0.22f, 0.5f, 1)],
    ];

    private RoadPlan Plan => road.Plan.Road;

    /// <param name="daylight">Darkens the marks as much as the road around them.</param>
    public void Add(MeshBuilder mesh, int station, float daylight)
    {
        var distance = road.Stations[station];
        // Stretches end exactly on stations. A metre further on lies surely in the stretch that
        // begins here, whatever the rounding.
        var stretch = road.StretchAt(distance + 1);
        if (station % SkidEvery == 0 && PositionRandom.Roll(station, 1, 61) < SkidChance)
            Skid(mesh, station, daylight);
        // The remainders keep arrows, words and drains off the first station of a piece. Arrows
        // stand at stations 36, 108, 180 and so on.
        if (station % ArrowEvery == ArrowEvery / 2)
            Arrows(mesh, distance, Paint * daylight);
        if (stretch.PaintedLane is { } painted && station % WordEvery == WordEvery / 3)
            BusWord(mesh, distance, (painted.Lane + 0.5f) * Plan.LaneWidth - Plan.LanesHalfWidth, Paint * daylight);
        // The stretch a metre back differs only at a border. At station 0 the distance wraps to
        // the end of the loop, so a border there is found too.
        if (stretch.Soil is Soil.Paved or Soil.Town && stretch != road.StretchAt(distance - 1))
            Threshold(mesh, distance, Paint * daylight);
        if (station % JointEvery == 0 && stretch.Bed == RoadBed.Bridge)
            Joint(mesh, distance, daylight);
        // Called at every station, because Cracks applies its own two spacings.
        if (stretch.Bed == RoadBed.Ground && stretch.Soil != Soil.Paved && road.Plan.Yard == null)
            Cracks(mesh, station, stretch.Soil == Soil.Sand ? DesertCrackChance : CrackChance, Tar * daylight);
        if (station % DrainEvery == 3 && (stretch.Bed == RoadBed.Bridge || stretch.Soil is Soil.Paved or Soil.Town))
            Drains(mesh, distance, daylight);
    }

    /// <summary>The marks of both tyres of an axle, darkest in the middle.</summary>
    private void Skid(MeshBuilder mesh, int station, float daylight)
    {
        float Chance(int of) => PositionRandom.Roll(station, of, 62);
        // The product of two rolls favours short marks: two rolls of 0.5 give 9 + 25 * 0.25 =
        // 15.25 m. The mark may run past the end of its piece but stays in this mesh.
        var (from, length) = (road.Stations[station] + 20 * Chance(0), float.Lerp(MinSkidLength, MaxSkidLength, Chance(1) * Chance(2)));
        var reach = road.HalfWidth - 2;
        var (offset, swerve) = (float.Lerp(-reach, reach, Chance(3)), MaxSwerve * (2 * Chance(4) - 1));
        foreach (var side in (ReadOnlySpan<float>)[-Gauge / 2, Gauge / 2])
        {
            for (var i = 0; i < SkidSegments; i++)
            {
                var (a, b) = (i / (float)SkidSegments, (i + 1f) / SkidSegments);
                // The swerve grows with the square of the share, so the mark starts parallel to
                // the road and bends away: a swerve of 1.6 m has reached 0.4 m halfway.
                var (before, after) = (offset + side + swerve * a * a, offset + side + swerve * b * b);
                uint Corner(float share, float at) =>
                    Point(mesh, from + length * share, at, Color.Lerp(Asphalt, Rubber, MathF.Sin(MathF.PI * share)) * daylight);
                mesh.Quad(Corner(a, before), Corner(b, after), Corner(b, after + TyreWidth), Corner(a, before + TyreWidth));
            }
        }
    }

    private void Arrows(MeshBuilder mesh, float distance, Color color)
    {
        for (var lane = 0; lane < Plan.LaneCount; lane++)
        {
            if (Plan.IsOneWay)
            {
                Arrow(-Plan.LanesHalfWidth + (lane + 0.5f) * Plan.LaneWidth, 1);
                continue;
            }
            // On a two-way road LaneCount counts the lanes of one direction, so each lane gets a
            // mirrored arrow for oncoming traffic.
            var offset = Plan.MedianWidth / 2 + (lane + 0.5f) * Plan.LaneWidth;
            Arrow(offset, 1);
            Arrow(-offset, -1);
        }

        void Arrow(float offset, int way)
        {
            const float shaft = 3.2f;
            const float head = 1.5f;
            // A way of -1 flips both axes. That is a half turn, not a mirror image, so the corners
            // keep their order and the arrow still faces up.
            uint Corner(float along, float right) => Point(mesh, distance + way * along, offset + way * right, color);
            mesh.Quad(Corner(0, -0.09f), Corner(shaft, -0.09f), Corner(shaft, 0.09f), Corner(0, 0.09f));
            mesh.Triangle(Corner(shaft, -0.36f), Corner(shaft + head, 0), Corner(shaft, 0.36f));
        }
    }

    private void BusWord(MeshBuilder mesh, float distance, float middle, Color color)
    {
        // The last letter has no gap after it: 3 * 0.92 - 0.2 = 2.56 m, so the word starts 1.28 m
        // left of the middle.
        var left = middle - (Word.Length * (LetterWidth + LetterGap) - LetterGap) / 2;
        foreach (var letter in Word)
        {
            // Strokes overlap at the same height, which doesn't show because they share one
            // colour.
            foreach (var stroke in letter)
                Patch(
                    mesh,
                    distance + stroke.From * LetterLength,
                    left + stroke.Left * LetterWidth,
                    left + stroke.Right * LetterWidth,
                    (stroke.To - stroke.From) * LetterLength,
                    color
                );
            left += LetterWidth + LetterGap;
        }
    }

    /// <summary>Bars across the road where a district begins, closer and closer to each other.</summary>
    private void Threshold(MeshBuilder mesh, float distance, Color color)
    {
        // The bars start at 0, 3.85, 7, 9.45, 11.2 and 12.25 m. A seventh would start only 0.35 m
        // after the sixth and overlap it, as a bar is 0.45 m long.
        const int bars = 6;
        const float length = 0.45f;
        for (var bar = 0; bar < bars; bar++)
            Patch(mesh, distance + bar * (4.2f - 0.35f * bar), 0.4f - road.HalfWidth, road.HalfWidth - 0.4f, length, color);
    }

    private void Joint(MeshBuilder mesh, float distance, float daylight)
    {
        Patch(mesh, distance, -road.HalfWidth, road.HalfWidth, 0.42f, Rubber * daylight);
        // The steel lies in the middle of the rubber, with 0.12 m on either side, and at twice the
        // lift so that the two don't flicker.
        Patch(mesh, distance + 0.12f, -road.HalfWidth, road.HalfWidth, 0.18f, Steel * daylight, 2 * Lift);
    }

    /// <summary>Sealed cracks from edge to edge, and others that run along the road.</summary>
    private void Cracks(MeshBuilder mesh, int station, float chance, Color color)
    {
        float Chance(int of) => PositionRandom.Roll(station, of, 63);
        var from = road.Stations[station];
        if (station % CrackEvery == 0 && Chance(100) < chance)
        {
            // The roll depends only on i, so neighbouring pieces meet in the same point. The first
            // and last points lie on the asphalt's edges.
            Vector2 At(int i) =>
                new(from + MaxWander * (Chance(i) - 0.5f), float.Lerp(-road.HalfWidth, road.HalfWidth, i / (float)CrackSegments));
            for (var i = 0; i < CrackSegments; i++)
                Seal(mesh, At(i), At(i + 1), Vector2.UnitX * SealWidth, color);
        }
        if (station % SeamEvery == 0 && Chance(101) < SeamChance)
        {
            var (reach, length) = (road.HalfWidth - 1, float.Lerp(MinSeamLength, MaxSeamLength, Chance(102)));
            var offset = float.Lerp(-reach, reach, Chance(103));
            Vector2 At(int i) => new(from + i * SeamStep, offset + SeamWander * (Chance(i + 20) - 0.5f));
            // A fractional length is rounded up: 3.5 gives four pieces.
            for (var i = 0; i < length; i++)
                Seal(mesh, At(i), At(i + 1), Vector2.UnitY * SealWidth, color);
        }
    }

    /// <summary>A strip of tar between two points, given as metres along the road and to its right.</summary>
    private void Seal(MeshBuilder mesh, Vector2 from, Vector2 to, Vector2 width, Color color)
    {
        uint Corner(Vector2 at) => Point(mesh, at.X, at.Y, color);
        var (a, b, c, d) = (Corner(from), Corner(from + width), Corner(to + width), Corner(to));
        // A crack runs to the right and is widened along the road; a seam runs along the road and
        // is widened to the right. The second order undoes that swap, so both wind like Patch and
        // face up.
        if (width.X > 0)
            mesh.Quad(a, b, c, d);
        else
            mesh.Quad(a, d, c, b);
    }

    private void Drains(MeshBuilder mesh, float distance, float daylight)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var edge = side * (road.HalfWidth - 0.3f);
            Patch(mesh, distance, edge - 0.22f, edge + 0.22f, 0.7f, Iron * daylight);
        }
    }

    /// <summary>
    /// Needs left &lt; right and a positive length, or the quad faces down. It is flat between its
    /// corners, so it suits only pieces that are short along the road.
    /// </summary>
    private void Patch(MeshBuilder mesh, float from, float left, float right, float length, Color color, float lift = Lift)
    {
        uint Corner(float along, float offset) => Point(mesh, from + along, offset, color, lift);
        mesh.Quad(Corner(0, left), Corner(length, left), Corner(length, right), Corner(0, right));
    }

    private uint Point(MeshBuilder mesh, float distance, float offset, Color color, float lift = Lift)
    {
        // The builder gives a vertex the colour set at that moment, so this comes before
        // mesh.Point. It also lets the corners of one quad differ, as in Skid.
        mesh.Color = color;
        var map = new Vector2(offset / Plan.LaneWidth, distance / RoadSurface.MapLength);
        return mesh.Point(road.Point(distance, offset, lift), Vector3.UnitY, map);
    }
}
