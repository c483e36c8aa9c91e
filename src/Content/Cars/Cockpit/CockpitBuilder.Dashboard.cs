/*
 * Builds the dashboard into the shared mesh, in metres from the driver's eyes, with z towards the
 * windscreen. Dashboard picks one of the forms and lays its surfaces from the top down, then the
 * details such as seams, trim and the glove box. Across does the main work: it carries a
 * cross-section from door to door, taking x from OnDashboard and the foot of the windscreen from
 * CowlAt. The helpers set the mesh's Part, and where needed its Color, before they add points,
 * because the previous helper may have left another. The look, the half width and the windscreen's
 * foot must be known before Dashboard runs.
 */
using Slipline.Content.Painting;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

// The dashboard's surfaces, from the windscreen down to the floor.
internal sealed partial class CockpitBuilder
{
    /// <summary>
    /// Neighbouring surfaces overlap a little, so that no gap opens between them: the padded top
    /// ends at y -0.301, while its panel already starts at -0.296. Footwell takes the last point of
    /// the surface above it, so change both together. A form without a case here gets no dashboard.
    /// </summary>
    private void Dashboard()
    {
        var (top, seats) = (_look.Dashboard, _look.Seats);
        // Without a panel colour the car's own paint shows. White then leaves just the factors
        // below, such as 0.8, as shade.
        var panel = _look.Panel ?? Color.White;
        var panelSlot = _look.Panel == null ? CarSlot.Paint : CarSlot.Cabin;
        switch (_look.Form)
        {
            case DashboardForm.Padded:
                Top((0.735f, -0.265f, 1), (0.712f, -0.274f, 1), (0.706f, -0.288f, 0.85f), (0.716f, -0.298f, 0.5f), (0.75f, -0.301f, 0.1f));
                Across(
                    panelSlot,
                    (0.748f, -0.296f, panel * 0.25f),
                    (0.738f, -0.325f, panel * 0.8f),
                    (0.73f, -0.36f, panel),
                    (0.732f, -0.39f, panel * 0.8f)
                );
                Across(
                    CarSlot.Cabin,
                    (0.735f, -0.388f, Shadow),
                    (0.705f, -0.393f, seats * 0.8f),
                    (0.68f, -0.406f, seats),
                    (0.668f, -0.435f, seats),
                    (0.678f, -0.49f, seats * 0.6f),
                    (0.74f, -0.55f, Shadow)
                );
                Footwell(0.74f, -0.55f);
                Trim(-0.3f, 0.735f);
                // Seams must lie on the surface or a hair above it, or it hides them. Here the
                // top, between its first two points, has y -0.2722 at z 0.7165, so the thread lies
                // 0.7 mm higher.
                Stitches(-0.2715f, 0.7165f, Color.Lerp(seats, Color.White, 0.45f));
                Stitches(-0.3985f, 0.6935f, Color.Lerp(seats, Color.White, 0.6f));
                GlowingLine(-0.384f, 0.724f);
                // The points of the lid's face follow the section above: between -0.406 and -0.435
                // it has z 0.6775 at y -0.412. If the section moves, the lid must move too, or it
                // sinks in or floats.
                GloveBox(CarSlot.Cabin, seats, BesideSwitches, new(0.6774f, -0.412f), new(0.668f, -0.435f), new(0.676f, -0.483f));
                break;
            case DashboardForm.Sheet:
                Top((0.73f, -0.264f, 1), (0.706f, -0.27f, 1), (0.698f, -0.281f, 0.8f), (0.708f, -0.292f, 0.4f), (0.725f, -0.294f, 0.1f));
                Across(
                    panelSlot,
                    (0.722f, -0.29f, panel * 0.35f),
                    (0.712f, -0.305f, panel * 0.85f),
                    (0.7f, -0.35f, panel),
                    (0.698f, -0.4f, panel),
                    (0.704f, -0.44f, panel * 0.85f),
                    (0.72f, -0.458f, panel * 0.5f)
                );
                Across(
                    CarSlot.Cabin,
                    (0.71f, -0.449f, Aluminium * 0.3f),
                    (0.7f, -0.454f, Aluminium * 0.4f),
                    (0.712f, -0.459f, Shadow),
                    (0.76f, -0.5f, Shadow)
                );
                Footwell(0.76f, -0.5f);
                Trim(-0.295f, 0.712f);
                GloveBox(panelSlot, panel, BesideSwitches, new(0.6985f, -0.386f), new(0.698f, -0.4f), new(0.7035f, -0.437f));
                Stitches(-0.2675f, 0.7095f, Color.Lerp(top, Color.White, 0.45f));
                break;
            case DashboardForm.Block:
                Top(
                    (0.71f, -0.262f, 1),
                    (0.694f, -0.266f, 1),
                    (0.69f, -0.274f, 0.9f),
                    (0.69f, -0.304f, 0.8f),
                    (0.7f, -0.309f, 0.3f),
                    (0.78f, -0.312f, 0.1f)
                );
                // The panel starts far back at z 0.78 and comes forward to 0.7 only at y -0.362.
                // The hollow under the top is the tray that the grab handle crosses.
                Across(
                    panelSlot,
                    (0.78f, -0.31f, panel * 0.2f),
                    (0.775f, -0.352f, panel * 0.45f),
                    (0.7f, -0.362f, panel * 0.8f),
                    (0.684f, -0.366f, panel),
                    (0.68f, -0.374f, panel),
                    (0.676f, -0.43f, panel),
                    (0.68f, -0.442f, panel * 0.8f)
                );
                Across(
                    CarSlot.Cabin,
                    (0.684f, -0.44f, Shadow),
                    (0.668f, -0.446f, top * 0.9f),
                    (0.67f, -0.49f, top * 0.8f),
                    (0.7f, -0.52f, Shadow)
                );
                Footwell(0.7f, -0.52f);
                GrabHandle();
                GloveBox(panelSlot, panel, left: 0.535f, new(0.6798f, -0.377f), new(0.676f, -0.43f));
                break;
            case DashboardForm.Blade:
                Top((0.76f, -0.282f, 1), (0.742f, -0.291f, 0.9f), (0.742f, -0.302f, 0.5f), (0.79f, -0.31f, 0.1f), (0.79f, -0.345f, 0.1f));
                Across(
                    panelSlot,
                    (0.77f, -0.334f, panel * 0.4f),
                    (0.7f, -0.338f, panel),
                    (0.672f, -0.346f, panel),
                    (0.668f, -0.353f, panel),
                    (0.678f, -0.362f, panel * 0.5f),
                    (0.76f, -0.368f, panel * 0.2f)
                );
                Across(
                    CarSlot.Cabin,
                    (0.77f, -0.366f, Shadow),
                    (0.755f, -0.4f, seats * 0.35f),
                    (0.7f, -0.415f, seats * 0.8f),
                    (0.684f, -0.43f, seats),
                    (0.69f, -0.49f, seats * 0.6f),
                    (0.72f, -0.51f, Shadow)
                );
                Footwell(0.72f, -0.51f);
                Stitches(-0.4215f, 0.6905f, _look.Glow);
                GloveBox(CarSlot.Cabin, seats, BesideSwitches, new(0.6846f, -0.435f), new(0.689f, -0.484f));
                // The panel's front edge is at z 0.668, so the line hangs 5 mm before it.
                GlowingLine(-0.352f, 0.663f);
                break;
        }

        // From the foot of the windscreen to the edge before the driver, and under it.
        void Top(params (float Z, float Y, float Shade)[] edge)
        {
            // The first point of the edge also fixes where the flat top begins, 45 mm nearer the
            // windscreen, so the list must not be empty. Points made from the cowl follow the
            // curve of the windscreen, while the edge keeps one depth across the car.
            var (z, y, _) = edge[0];
            Across(
                CarSlot.Cabin,
                cowl =>
                    [
                        (cowl.Z + 0.015f, cowl.Y - 0.02f, Shadow),
                        (cowl.Z, cowl.Y + 0.022f, top * 0.4f),
                        (float.Lerp(cowl.Z, z + 0.045f, 0.3f), float.Lerp(cowl.Y + 0.03f, y + 0.003f, 0.5f), top * 0.65f),
                        (z + 0.045f, y + 0.003f, top * 0.95f),
                        .. edge.Select(place => (place.Z, place.Y, top * place.Shade)),
                    ]
            );
            // Passes the same point that ends the slope in the section above, so that the slots
            // lie on that slope.
            Defroster(z + 0.045f, y + 0.003f);
        }
    }

    /// <summary>Slots behind the windscreen, for warm air.</summary>
    /// <param name="z">Where the top of the dashboard becomes flat.</param>
    private void Defroster(float z, float y)
    {
        // Columns divisible by three stay empty, which makes slots two columns wide: 4 and 5, then
        // 7 and 8, and so on. The margin keeps them away from the doors.
        const int Margin = 4;
        _mesh.Part = (int)CarSlot.Cabin;
        _mesh.Color = _look.Dashboard * 0.3f;
        // As wide as the columns of the dashboard, or its curve would cover their ends.
        for (var i = Margin; i < Columns - Margin; i++)
            if (i % 3 != 0 && !IsUnderPlate(OnDashboard(i, 0, 0).X))
                _mesh.Quad(Point(i, 0.46f), Point(i + 1, 0.46f), Point(i + 1, 0.55f), Point(i, 0.55f));

        // The plate's housing would cover all but the corners of the slots, which would sparkle.
        bool IsUnderPlate(float x) => _look.Binnacle == Binnacle.Plate && x > -DialsHalf.X - 0.05f && x < PlateEnd;

        uint Point(int column, float t)
        {
            // Repeats the slope of Top, with the same shares of 0.3 and 0.5, and lifts the point
            // 1.5 mm so that the dashboard does not cover it. Change the two formulas together.
            var x = OnDashboard(column, 0, 0).X;
            var cowl = CowlAt(x);
            var (farZ, farY) = (float.Lerp(cowl.Z, z, 0.3f), float.Lerp(cowl.Y + 0.03f, y, 0.5f));
            return _mesh.Point(new(x, float.Lerp(farY, y, t) + 0.0015f, float.Lerp(farZ, z, t)), Vector3.UnitY);
        }
    }

    /// <summary>Carpet from the lower edge of the dashboard over the bulkhead to the floor, with a tunnel in the middle.</summary>
    private void Footwell(float z, float y)
    {
        // The alpha selects the cloth channel of the cabin's grain.
        var carpet = (_look.Seats * 0.55f).WithAlpha(CabinGrain.Cloth);
        Across(
            CarSlot.Cabin,
            cowl =>
            {
                // It is closed at the doors.
                var depth = float.Lerp(0.99f, 0.8f, Smoothing.Ramp(cowl.X, _halfWidth - 0.16f, _halfWidth - 0.02f));
                // The X of a cowl point is the distance from the car's middle, not a place across
                // the car. So one bell raises the tunnel in the middle, and one ramp closes both
                // doors. Where the bell is 1, the floor rises from -0.92 to -0.76.
                var tunnel = Pictures.Bell(cowl.X, 0.13f);
                return
                [
                    (z, y, Shadow),
                    (depth, y - 0.02f, carpet * 0.3f),
                    (depth - 0.1f * tunnel, -0.68f, carpet * 0.8f),
                    (depth - 0.05f - 0.2f * tunnel, -0.8f + 0.05f * tunnel, carpet),
                    (depth - 0.2f - 0.1f * tunnel, -0.92f + 0.16f * tunnel, carpet),
                    (0.45f, -0.94f + 0.16f * tunnel, carpet * 0.7f),
                ];
            },
            columns: 14
        );
    }

    /// <summary>
    /// Give a z slightly nearer the driver than the surface, or the surface hides the line: the
    /// padded form passes 0.724 where its panel lies at about 0.7316.
    /// </summary>
    private void GlowingLine(float y, float z)
    {
        for (var i = 0; i < Columns; i++)
            Lit(_look.Glow * 0.9f, OnDashboard(i, y, z), OnDashboard(i + 1, y, z), 0.003f);
    }

    /// <summary>A bright metal strip where the padded top meets the panel. Its rounded face catches the sky along all of its length.</summary>
    private void Trim(float y, float z) =>
        Across(
            CarSlot.Cabin,
            (z, y, Aluminium * 0.4f),
            (z - 0.008f, y - 0.002f, Aluminium),
            (z - 0.009f, y - 0.006f, Aluminium * 0.8f),
            (z - 0.002f, y - 0.009f, Aluminium * 0.25f)
        );

    /// <summary>A lid before the passenger, with a dark gap around it and the car's name on a plate.</summary>
    /// <param name="left">Metres to its left edge.</param>
    /// <param name="face">The surface that the lid lies in, as z and y from its upper to its lower edge.</param>
    private void GloveBox(CarSlot slot, Color color, float left, params Vector2[] face)
    {
        const float Length = 0.37f;
        const float PlateBelow = 0.0165f;
        // From the gap over the rounded edge: metres from the outline, metres towards the driver, and the share of light.
        (float In, float Out, float Light)[] edge =
        [
            (0, 0.0006f, 0.1f),
            (0.004f, 0.0006f, 0.1f),
            (0.0055f, 0.004f, 1.3f),
            (0.011f, 0.005f, 1.05f),
        ];
        // The face must have two points or more with falling y, since DepthAt divides by the
        // difference of neighbours.
        var height = face[0].Y - face[^1].Y;
        // These calls reach the local function below, which hides the method of the same name. It
        // gives eight places, the edge and its mirror image: for the length 0, 0.004, 0.0055,
        // 0.011, 0.359, 0.3645, 0.366 and 0.37.
        var (columns, rows) = (Across(Length), Across(height));
        _mesh.Part = (int)slot;
        _mesh.Grid(
            columns.Length - 1,
            rows.Length - 1,
            (i, j) =>
            {
                var (column, row) = (columns[i], rows[j]);
                // The lower of the two heights wins, and the nearer edge gives the light, so the
                // gap and the rounded rim run on around the corners. In the gap of a column, a row
                // from the middle still gets 0.0006 and 0.1.
                var (outward, light) = (MathF.Min(column.Out, row.Out), column.In < row.In ? column.Light : row.Light);
                // Its lower half turns away from the windscreen.
                light *= 1.05f - 0.4f * row.At / height;
                return (new(left + column.At, face[0].Y - row.At, DepthAt(face[0].Y - row.At) - outward), color * light);
            }
        );
        // The lid may have been in the paint's slot. The plate stands 9 mm before the face, which
        // is 4 mm before the lid's raised middle.
        _mesh.Part = (int)CarSlot.Cabin;
        var plate = new RoundedFrame(
            new(left + 0.062f, face[0].Y - PlateBelow, DepthAt(face[0].Y - PlateBelow) - 0.009f),
            NameHalf,
            0.3f,
            10
        );
        _mesh.Bezel(plate, (0.0025f, 0.008f, Shadow), (0.002f, -0.001f, Aluminium), (0, 0, Aluminium * 0.6f));
        Show(plate, _name);

        (float At, float In, float Out, float Light)[] Across(float length) =>
            [
                .. edge.Select(point => (point.In, point.In, point.Out, point.Light)),
                .. Enumerable.Reverse(edge).Select(point => (length - point.In, point.In, point.Out, point.Light)),
            ];

        float DepthAt(float y)
        {
            // Finds the first point at or below y; Math.Max covers the upper edge, where that is
            // point 0. The tolerance matters at the lower edge: a rounding error there would find
            // nothing, and -1 would select the first segment. For the padded form, y -0.459 lies
            // halfway between the last two points and gives z 0.672.
            var i = Math.Max(1, Array.FindIndex(face, point => point.Y <= y + 1e-5f));
            return float.Lerp(face[i - 1].X, face[i].X, (face[i - 1].Y - y) / (face[i - 1].Y - face[i].Y));
        }
    }

    /// <summary>A bar to hold on to, before the tray.</summary>
    private void GrabHandle()
    {
        _mesh.Part = (int)CarSlot.Cabin;
        var (from, to) = (new Vector3(0.3f, -0.332f, 0.71f), new Vector3(0.6f, -0.332f, 0.71f));
        // The sine is tripled and cut off at 1, so the bar stands out by its full 5 cm from t 0.11
        // to 0.89 and bends back steeply at the ends. The metal colour covers those bends.
        _mesh.Sweep(
            t => Vector3.Lerp(from, to, t) - new Vector3(0, 0, 0.05f * MathF.Min(1, MathF.Sin(t * MathF.PI) * 3)),
            _ => new(0.011f),
            Vector3.UnitY,
            (t, _) => t is < 0.12f or > 0.88f ? Aluminium * 0.5f : Plastic,
            16,
            8
        );
    }

    private void Across(CarSlot slot, params (float Z, float Y, Color Color)[] section) => Across(slot, _ => section);

    /// <param name="section">From the windscreen to the floor, by the foot of the windscreen at that place.</param>
    private void Across(CarSlot slot, Func<Vector3, (float Z, float Y, Color Color)[]> section, int columns = Columns)
    {
        _mesh.Part = (int)slot;
        // The rows are divided once, by the section in the car's middle, and used for all columns.
        // So a section must return the same number of points at each place.
        var outline = section(CowlAt(CarMiddle)).Select(static point => new Vector2(point.Z, point.Y)).ToArray();
        // Lacquer mirrors a sharp horizon, which would break on flat faces. Carpet has no edges.
        var rows = slot == CarSlot.Paint || columns < Columns ? [.. outline.Select(static (_, i) => (i, 0f))] : Rows(outline);
        _mesh.Grid(
            columns,
            rows.Length - 1,
            (i, j) =>
            {
                // Stretches a coarser grid over the full width; the cast keeps the fraction that
                // an integer division would drop.
                var column = i * (float)Columns / columns;
                var ((from, t), points) = (rows[j], section(CowlAt(OnDashboard(column, 0, 0).X)));
                // The last row starts at the last point with a share of 0, so it has no next point
                // to blend with.
                var (a, b) = (points[from], points[Math.Min(from + 1, points.Length - 1)]);
                var (z, y, color) = (float.Lerp(a.Z, b.Z, t), float.Lerp(a.Y, b.Y, t), Color.Lerp(a.Color, b.Color, t));
                var place = OnDashboard(column, y, z);
                // The steering column and the binnacle shade what lies around them.
                var shade = 1 - 0.45f * Pictures.Bell(place.X, 0.17f) * Smoothing.Ramp(z, 0.95f, 0.75f);
                return (place, color * shade);
            }
        );
    }

    /// <summary>
    /// Divides the outline of a surface: closely beside its corners, which keeps the faces between them flat, and often enough
    /// for soft shade.
    /// </summary>
    private static (int From, float Share)[] Rows(Vector2[] outline)
    {
        // A segment shorter than 24.5 mm gets just its starting row. One of 30.7 mm gets rows at
        // 0, 0.114 and 0.886 of its length, 3.5 mm inside each corner. Longer ones are cut into
        // pieces of at most 50 mm, and the limit above also keeps the number of pieces from being
        // 0.
        const float Bevel = 0.0035f;
        const float MaxLength = 0.05f;
        var rows = new List<(int, float)>();
        for (var i = 0; i < outline.Length - 1; i++)
        {
            var length = Vector2.Distance(outline[i], outline[i + 1]);
            rows.Add((i, 0));
            if (length < Bevel * 7)
                continue;
            var (edge, pieces) = (Bevel / length, (int)MathF.Ceiling((length - Bevel * 2) / MaxLength));
            for (var piece = 0; piece <= pieces; piece++)
                rows.Add((i, float.Lerp(edge, 1 - edge, (float)piece / pieces)));
        }
        return [.. rows, (outline.Length - 1, 0)];
    }

    /// <summary>A seam along the dashboard, sewn with thread of another colour.</summary>
    private void Stitches(float y, float z, Color thread)
    {
        const float Length = 0.011f;
        const float Apart = 0.0175f;
        const float HalfThickness = 0.0007f;
        var up = new Vector3(0, HalfThickness, -HalfThickness * 0.4f);
        _mesh.Part = (int)CarSlot.Cabin;
        _mesh.Color = thread;
        // A stitch of 11 mm every 17.5 mm leaves 6.5 mm between them. The last may pass the half
        // width by up to 1 mm, which the dashboard's 20 mm of extra width still carries.
        for (var x = CarMiddle - _halfWidth + 0.01f; x < CarMiddle + _halfWidth - 0.01f; x += Apart)
        {
            var (from, to) = (new Vector3(x, y, z), new Vector3(x + Length, y, z));
            _mesh.Quad(Point(from - up), Point(from + up), Point(to + up), Point(to - up));
        }

        uint Point(Vector3 place) => _mesh.Point(place, new Vector3(0, 0.4f, -1));
    }

    /// <summary>
    /// Column 0 and column Columns lie 20 mm beyond the half width, so the ends reach past the
    /// sides. Fractions of a column are allowed.
    /// </summary>
    private Vector3 OnDashboard(float column, float y, float z) => new(CarMiddle + (column * 2 / Columns - 1) * (_halfWidth + 0.02f), y, z);

    /// <summary>
    /// Works on the distance from the middle, so both halves are alike, and holds it at the half
    /// width for columns beyond. The places in _foot must be sorted by X and reach that far, or the
    /// search returns -1 and the first segment is used.
    /// </summary>
    private Vector3 CowlAt(float x)
    {
        var fromMiddle = MathF.Min(MathF.Abs(x - CarMiddle), _halfWidth);
        var i = Math.Max(1, Array.FindIndex(_foot, place => place.X >= fromMiddle));
        var cowl = Vector3.Lerp(_foot[i - 1], _foot[i], (fromMiddle - _foot[i - 1].X) / (_foot[i].X - _foot[i - 1].X));
        // Keeps the foot at least 6 cm ahead of the pillar, also where the windscreen curves back
        // at the sides.
        return cowl with { Z = MathF.Max(cowl.Z, PillarZ + 0.06f) };
    }
}
