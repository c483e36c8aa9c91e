/*
 * Shapes the cabin's fittings from the choices in _look, in metres from the driver's eyes, with z
 * growing ahead. The constructor lays the pictures onto one sheet through Print and keeps
 * functions that find their pixels; Build then runs the methods for instruments, centre stack and
 * mirrors, which add rims and pictures to _mesh through helpers such as Pod, Ring and Show. The
 * mirror glass in _mirrors and the map's place in _map are filled on the way and handed over by
 * Bake, so Bake has to follow Build. Part and Place of _mesh are shared state that most helpers
 * take as they find them.
 */
using Slipline.Content.Painting;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;
using static Slipline.Content.Cars.DashboardArtwork;

namespace Slipline.Content.Cars;

// What is set into the dashboard and onto the door: dials, screens, vents, switches, the mirror.
internal sealed partial class CockpitBuilder
{
    /// <summary>
    /// Half the size of the picture with both dials, measured from the point midway between them.
    /// Instruments cuts its frames a few millimetres smaller than this, so that they stay within
    /// the printed area.
    /// </summary>
    public static readonly Vector2 DialsHalf = new(0.135f, 0.066f);

    /// <summary>Degrees by which the mirrors on the doors are turned to the driver.</summary>
    private const float DoorMirrorYaw = -20;

    /// <summary>Degrees by which the mirror at the windscreen is turned to the driver.</summary>
    private const float InnerMirrorYaw = 4;

    /// <summary>The middle of the mirror below the upper edge of the windscreen, in metres from the driver's eyes.</summary>
    public static readonly Vector3 InnerMirrorPlace = new(0.372f, 0.132f, 0.5f);

    /// <summary>
    /// The centre stack stands 3 cm to the right of CarMiddle, as seen from the driver.
    /// </summary>
    private const float StackX = 0.39f;
    private const float PanelZ = 0.725f;
    private const float VentY = -0.346f;
    /// <summary>
    /// The right end of the wide screen, measured from the middle of the dials and not from the
    /// eyes. PlateEnd is measured likewise.
    /// </summary>
    private const float WideScreenEnd = 0.5f;
    private const float PlateEnd = 0.42f;
    private const float BesideSwitches = 0.478f;

    /// <summary>Metres between pictures that lie one behind the other. Any closer, they flicker far out on a long road.</summary>
    private const float Clearance = 0.005f;

    /// <summary>
    /// These halves size both the print and the frame that shows it, so a change here keeps picture
    /// and frame in step.
    /// </summary>
    private static readonly Vector2 ScreenHalf = new(0.112f, 0.055f);
    private static readonly Vector2 StripHalf = new(0.1f, 0.024f);
    private static readonly Vector2 TabletHalf = new(0.06f, 0.063f);
    private static readonly Vector2 NameHalf = new(0.044f, 0.0078f);
    private static readonly Vector2 DoorMirrorHalf = new(0.082f, 0.046f);
    private static readonly Vector2 InnerMirrorHalf = new(0.069f, 0.0225f);
    private static readonly Color Plastic = Color.Hex(0x303238);
    private static readonly Color Aluminium = Color.Hex(0xD0D4DC, CabinGrain.Brushed);

    /// <summary>
    /// Each of these functions takes a place in metres from the middle of its picture and gives a
    /// pixel of the sheet. Uv has to turn that into a texture coordinate.
    /// </summary>
    private readonly Func<Vector2, Vector2> _dials;
    private readonly Func<Vector2, Vector2> _milesDial;
    private readonly Func<Vector2, Vector2> _name;
    /// <summary>
    /// The plain white and black prints serve surfaces that need one flat colour but are drawn with
    /// the same sheet as the pictures.
    /// </summary>
    private readonly Func<Vector2, Vector2> _white;
    private readonly Func<Vector2, Vector2> _black;
    /// <summary>
    /// Holds three pictures for CentreStack.Gauges and one for the other stacks, so loops go by its
    /// length.
    /// </summary>
    private readonly Func<Vector2, Vector2>[] _centre;

    /// <summary>
    /// The picture reaches from -half to half, so its origin is its middle, which is also where the
    /// places that a frame passes to Show are counted from.
    /// </summary>
    private Func<Vector2, Vector2> Print(string name, Vector2 half, Color ground, Ink[] inks, float pixelsAMetre = 1100) =>
        _prints.Add(name, -half, half, (at, pixel) => Ink.Lay(ground, inks, at, pixel), pixelsAMetre);

    /// <summary>
    /// CentreStack.None gets a navigation picture too, because the wide screen of the binnacle
    /// shows _centre[0] even when the stack has no screen. The last case makes three gauges whose
    /// third argument falls by 30 each time: 35, 5 and -25.
    /// </summary>
    private Func<Vector2, Vector2>[] PrintCentreStack() =>
        _look.CentreStack switch
        {
            CentreStack.Screen => [Print("screen", ScreenHalf, Black, Navigation(_look.Glow))],
            CentreStack.Switches => [Print("strip", StripHalf, Black, Telemetry(_look.Glow))],
            CentreStack.Tablet => [Print("tablet", TabletHalf, Black, Tablet)],
            CentreStack.None => [Print("screen", ScreenHalf, Black, Navigation(_look.Glow))],
            _ =>
            [
                .. ((string[])["FUEL", "OIL", "TEMP"]).Select(
                    (name, i) => Print(name, new(GaugeRadius), Black, Gauge(_look, name, 35 - i * 30))
                ),
            ],
        };

    /// <summary>
    /// Fills the frame in white, so that the print keeps its own colours, and then sets Part back
    /// to Cabin, which the rims that callers add next rely on.
    /// </summary>
    private void Show(RoundedFrame frame, Func<Vector2, Vector2> print, CarSlot slot = CarSlot.Display)
    {
        _mesh.Part = (int)slot;
        _mesh.Fill(frame, Color.White, at => Uv(print(at)));
        _mesh.Part = (int)CarSlot.Cabin;
    }

    /// <param name="map">The middle and half the size of the part that shows the moving map.</param>
    private void ShowNavigation(RoundedFrame screen, (Vector2 Middle, Vector2 Half) map)
    {
        // Takes the first picture of the stack, so it suits only looks whose _centre[0] is a
        // screen with a map.
        Show(screen, _centre[0]);
        // The moving map lies one Clearance nearer to the driver than the printed screen. It is
        // kept in the car's space, hence the transform by _mesh.Place; a later call replaces the
        // earlier place.
        var centre = screen.Centre + new Vector3(map.Middle, -Clearance);
        _map = new(Vector3.Transform(centre, _mesh.Place), map.Half);
    }

    /// <summary>
    /// Uses the height the sheet has at the time of the call. A print that made the sheet higher
    /// afterwards would leave coordinates already stored in a mesh pointing at the wrong rows.
    /// </summary>
    private Vector2 Uv(Vector2 pixel) => pixel / new Vector2(PrintSheet.Width, _prints.Height);

    /// <summary>Adds a line of light along the dashboard.</summary>
    private void Lit(Color color, Vector3 left, Vector3 right, float height)
    {
        // All four corners take the same spot of the white print, so the line shows nothing but
        // the given colour.
        var (up, white) = (new Vector3(0, height / 2, 0), Uv(_white(default)));
        _mesh.Part = (int)CarSlot.Display;
        // Unlike Part, Color is not put back, so code that adds bare points later has to set its
        // own, as DoorStitches does.
        _mesh.Color = color;
        _mesh.Quad(Point(left - up), Point(left + up), Point(right + up), Point(right - up));
        _mesh.Part = (int)CarSlot.Cabin;

        uint Point(Vector3 place) => _mesh.Point(place, -Vector3.UnitZ, white);
    }

    private void Instruments()
    {
        // FromHips and ToDials lead from the hips to the dials; taking off Eyes, also counted from
        // the hips, makes the result relative to the eyes.
        var middle = SteeringWheel.FromHips + CarBuilder.ToDials - Eyes;
        _mesh.Part = (int)CarSlot.Cabin;
        switch (_look.Binnacle)
        {
            case Binnacle.Hood or Binnacle.Screen:
                var isHood = _look.Binnacle == Binnacle.Hood;
                var frame = new RoundedFrame(middle, DialsHalf - new Vector2(0.006f), isHood ? 0.55f : 0.25f, 40);
                Pod(frame, isHood ? 0.022f : 0.012f, isHood ? _look.Dashboard : Plastic);
                Show(frame, _dials);
                break;
            case Binnacle.Oval:
                var oval = new RoundedFrame(middle, DialsHalf - new Vector2(0.001f, 0.002f), 0.8f, 40);
                // The outer shell belongs to the Paint slot, which Build shades apart from the
                // cabin with a lighter inside value. The dark inner lip below goes back to Cabin.
                _mesh.Part = (int)CarSlot.Paint;
                _mesh.Bezel(
                    oval,
                    (0, 0.12f, Color.White * 0.5f),
                    (0.016f, 0.05f, Color.White * 0.8f),
                    (0.015f, -0.012f, Color.White),
                    (0.008f, -0.022f, Color.White),
                    (0.001f, -0.014f, Color.White * 0.8f)
                );
                _mesh.Part = (int)CarSlot.Cabin;
                _mesh.Bezel(oval, (0.001f, -0.014f, Shadow), (-0.001f, Clearance, Shadow));
                Show(oval, _dials);
                break;
            case Binnacle.WideScreen:
                // Keeps the left end at the dials' edge and moves only the right one: the middle
                // shifts by (0.5 - 0.135) / 2 = 0.1825 and the half width is 0.3175, which spans
                // -0.135 to 0.5 around the dials.
                var screen = new RoundedFrame(
                    middle + new Vector3((WideScreenEnd - DialsHalf.X) / 2, 0, 0),
                    new((WideScreenEnd + DialsHalf.X) / 2, DialsHalf.Y - 0.004f),
                    0.12f,
                    40
                );
                _mesh.Bezel(
                    screen,
                    (0, 0.03f, Shadow),
                    (0.006f, 0.004f, Plastic),
                    (0.005f, -0.004f, Aluminium),
                    (0.002f, -0.004f, Plastic),
                    (0, Clearance + 0.002f, Shadow)
                );
                // A black ground one Clearance behind the dials and the map, so that the gap
                // between the two pictures looks like one screen. The rim above ends 2 mm behind
                // it and leaves no slit.
                Show(screen.Deeper(Clearance), _ => _black(default));
                Show(new(middle, DialsHalf - new Vector2(0.008f), 0.12f, 32), _dials);
                ShowNavigation(
                    new(middle + new Vector3(WideScreenEnd - ScreenHalf.X - 0.004f, 0, 0), ScreenHalf, 0.12f, 32),
                    NavigationMap
                );
                break;
            case Binnacle.Plate:
                var plate = new RoundedFrame(
                    middle + new Vector3((PlateEnd - DialsHalf.X) / 2, 0, 0),
                    new((PlateEnd + DialsHalf.X) / 2, DialsHalf.Y - 0.004f),
                    0.2f,
                    48
                );
                Pod(plate, 0.026f, _look.Dashboard);
                _mesh.Fill(plate.Deeper(Clearance), Plastic);
                // Places count back from the plate's right end for three gauges: 0.258, 0.32 and
                // 0.382 from the middle of the dials. CentreStackAndVents leaves these gauges out
                // when the binnacle is a plate.
                for (var i = 0; i < _centre.Length; i++)
                {
                    var gauge = new RoundedFrame(middle + new Vector3(PlateEnd - 0.038f - (2 - i) * 0.062f, 0, 0), new(GaugeRadius));
                    Show(gauge, _centre[i]);
                    Ring(gauge.Deeper(-0.003f), 0.003f);
                }
                break;
        }
        // Tubes have no case in the switch above, since their two housings are built here, one for
        // each dial. Hoods have their picture already and get only the rings.
        foreach (var x in (float[])[-DialsApart, DialsApart])
        {
            var dial = new RoundedFrame(middle + new Vector3(x, 0, 0), new(DialRadius), 1, 32);
            if (_look.Binnacle == Binnacle.Tubes)
                Pod(dial, 0.014f, _look.Dashboard);
            // Both dials are parts of one print, so adding x leads from the middle of this dial to
            // its place in the shared picture.
            if (_look.Binnacle is Binnacle.Tubes or Binnacle.Plate)
                Show(dial, at => _dials(at + new Vector2(x, 0)));
            // A tube's ring moves forward by 14 mm, the depth of its pod, to sit on the front lip;
            // the others stand just 3 mm before the face.
            if (_look.Binnacle is Binnacle.Hood or Binnacle.Tubes or Binnacle.Plate)
                Ring(dial.Deeper(_look.Binnacle == Binnacle.Tubes ? -0.014f : -0.003f), 0.004f);
        }
        var column = new RoundedFrame(middle + new Vector3(0, -0.1f, -0.1f), new(0.05f, 0.036f), 0.6f, 16);
        _mesh.Bezel(column, (0.02f, 0.16f, Shadow), (0, 0, Plastic), (-0.04f, -0.005f, Plastic));
    }

    /// <summary>
    /// A second face for the right-hand dial in a mesh of its own, which Bake passes on beside the
    /// cabin. It lies 0.8 mm nearer to the driver than the face in the cabin, so it covers that one
    /// where it is drawn.
    /// </summary>
    private Mesh BuildMilesDial()
    {
        const float BeforeOtherFace = 0.0008f;
        var mesh = new MeshBuilder { Place = _mesh.Place };
        var middle = SteeringWheel.FromHips + CarBuilder.ToDials - Eyes + new Vector3(DialsApart, 0, -BeforeOtherFace);
        mesh.Fill(new RoundedFrame(middle, new(DialRadius), 1, 32), Color.White, at => Uv(_milesDial(at)));
        return mesh.Build("miles dial");
    }

    /// <summary>Adds a housing that stands out of the dashboard, darker inside.</summary>
    private void Pod(RoundedFrame frame, float depth, Color color) =>
        _mesh.Bezel(
            frame,
            (-frame.Half.Y * 0.6f, 0.22f, color * 0.5f),
            (0.009f, 0.06f, color * 0.85f),
            (0.011f, 0.006f - depth, color * 1.15f),
            (0.007f, -depth, color * 1.25f),
            (0.002f, 0.002f - depth, color * 0.6f),
            (-0.001f, Clearance, Shadow)
        );

    /// <summary>
    /// The inner edge lies on the frame itself and the crest 4 mm nearer to the driver. A width of
    /// 0.004 puts the crest 2.8 mm and the outer edge 5.2 mm outside the frame.
    /// </summary>
    private void Ring(RoundedFrame frame, float width) =>
        _mesh.Bezel(frame, (width * 1.3f, 0.004f, Aluminium * 0.4f), (width * 0.7f, -0.004f, Aluminium), (0, 0, Aluminium * 0.7f));

    private void CentreStackAndVents()
    {
        var switches = _look.Form switch
        {
            DashboardForm.Blade => -0.445f,
            DashboardForm.Block => -0.458f,
            _ => -0.41f,
        };
        // Before the edge of the dashboard's top.
        var gauges = _look.Form == DashboardForm.Block ? 0.678f : 0.695f;
        // The two outermost vents are placed from the doors, so they move with the width of the
        // car, while the others keep their distance from StackX.
        Vent(CarMiddle - _halfWidth + 0.115f, 0.04f);
        Vent(CarMiddle + _halfWidth - 0.105f, 0.04f);
        switch (_look.CentreStack)
        {
            case CentreStack.Screen:
                var screen = new RoundedFrame(new(StackX, -0.292f, 0.68f), ScreenHalf, 0.12f, 32);
                _mesh.Bezel(screen, (0, 0.05f, Shadow), (0.007f, 0.004f, Plastic), (0.005f, -0.002f, Aluminium * 0.6f), (0, 0, Shadow));
                ShowNavigation(screen, NavigationMap);
                Vent(StackX + 0.21f, 0.055f);
                break;
            case CentreStack.Tablet:
                var tablet = new RoundedFrame(new(StackX - 0.01f, -0.288f, 0.655f), TabletHalf, 0.14f, 32);
                _mesh.Bezel(tablet, (-0.02f, 0.05f, Shadow), (0.005f, 0.012f, Plastic), (0.006f, -0.002f, Plastic * 1.5f), (0, 0, Shadow));
                ShowNavigation(tablet, TabletMap);
                Vent(StackX + 0.13f, 0.043f);
                Vent(StackX + 0.21f, 0.043f);
                break;
            case CentreStack.None:
                Vent(StackX + 0.04f, 0.055f);
                Vent(StackX + 0.17f, 0.055f);
                break;
            // Instruments has set the gauges into the plate already, so only vents remain for the
            // stack.
            case CentreStack.Gauges when _look.Binnacle == Binnacle.Plate:
                Vent(StackX + 0.105f, 0.04f);
                Vent(StackX + 0.205f, 0.04f);
                break;
            default:
                // A display strip would hide the vents below it.
                var vents = _look.CentreStack == CentreStack.Switches ? StackX + 0.25f : StackX;
                Vent(vents - 0.05f, 0.043f);
                Vent(vents + 0.06f, 0.043f);
                // Runs three times for gauges, at x = 0.308, 0.38 and 0.452, and once for the
                // display strip, whose frame does not depend on i.
                for (var i = 0; i < _centre.Length; i++)
                {
                    var frame =
                        _look.CentreStack == CentreStack.Gauges
                            ? new RoundedFrame(new(StackX + (i - 1) * 0.072f - 0.01f, -0.258f, gauges), new(GaugeRadius))
                            : new RoundedFrame(new(StackX, -0.276f, 0.695f), StripHalf, 0.2f, 32);
                    Pod(frame, 0.008f, _look.Dashboard);
                    Show(frame, _centre[i]);
                    if (_look.CentreStack == CentreStack.Gauges)
                        Ring(frame.Deeper(-0.008f), 0.003f);
                }
                break;
        }
        // Five controls 4 cm apart, from x = 0.28 to 0.44, with a knob at either end and lit
        // switches between them.
        for (var i = -2; i <= 2; i++)
            Switch(new(StackX + i * 0.04f - 0.03f, switches, 0.672f), isKnob: Math.Abs(i) == 2);
    }

    /// <summary>
    /// A round vent has a fixed radius and ignores halfWidth; slits stretch it by a quarter.
    /// </summary>
    private void Vent(float x, float halfWidth)
    {
        var isRound = _look.Vents == Vents.Round;
        var blades = _look.Vents == Vents.Slits ? 1 : 4;
        var centre = _look.Form switch
        {
            DashboardForm.Sheet => new Vector3(x, VentY, 0.694f),
            DashboardForm.Block => new(x, -0.404f, 0.668f),
            DashboardForm.Blade => new(x, -0.318f, 0.735f),
            _ => new(x, VentY, PanelZ - 0.012f),
        };
        var frame = _look.Vents switch
        {
            Vents.Round => new RoundedFrame(centre, new(0.029f)),
            Vents.Slits => new(centre, new(halfWidth * 1.25f, 0.0105f), 0.25f),
            _ => new(centre, new(halfWidth, 0.024f), 0.3f),
        };
        _mesh.Bezel(frame, (0.008f, 0.03f, Shadow), (0.005f, 0, Plastic), (0, 0, Plastic), (-0.002f, 0.012f, Shadow));
        // The dark back lies 12 mm deep, where the last entry of the rim ends, so the opening is
        // closed.
        _mesh.Fill(frame.Deeper(0.012f), Shadow);
        Ring(frame, _look.Vents == Vents.Slits ? 0.002f : 0.004f);
        for (var i = 0; i < blades; i++)
        {
            // Spreads the blades evenly between -1 at the lower edge and 1 at the upper: four
            // stand at -0.75, -0.25, 0.25 and 0.75, a single one at 0.
            var height = (i + 0.5f) * 2 / blades - 1;
            // In a round vent a blade is as long as the circle is wide at its height. At 0.75 that
            // is a factor of 0.66, or 19 mm of the 29 mm radius.
            var half = new Vector3(frame.Half.X * (isRound ? MathF.Sqrt(1 - height * height) : 1), 0, 0);
            var middle = centre + new Vector3(0, height * frame.Half.Y, 0.005f);
            _mesh.Sweep(t => middle + half * (t * 2 - 1), _ => new(0.004f, 0.0018f), Vector3.UnitY, (_, _) => Aluminium * 0.5f, 1, 6);
        }
    }

    private void Switch(Vector3 place, bool isKnob)
    {
        var frame = isKnob ? new RoundedFrame(place, new(0.013f), 1, 16) : new RoundedFrame(place, new(0.016f, 0.009f), 0.3f, 16);
        var color = isKnob ? Aluminium : Plastic;
        _mesh.Bezel(frame, (0.003f, 0.02f, Shadow), (0, -0.008f, color), (-0.003f, -0.011f, color), (-1, -0.011f, color * 0.8f));
        // The light is 14 mm wide and lies 4 mm before the face of the switch, which itself stands
        // out by 11 mm.
        if (!isKnob)
            Lit(_look.Glow, place + new Vector3(-0.007f, 0, -0.015f), place + new Vector3(0.007f, 0, -0.015f), 0.003f);
    }

    /// <summary>
    /// Outside the driver's door, which is on the left as the car's middle has a positive x. Width
    /// and waist of the body move it along.
    /// </summary>
    private Vector3 MirrorGlass => new(CarMiddle - _halfWidth - 0.185f, Waist + 0.1f, 0.76f);

    private void DoorMirror()
    {
        var middle = MirrorGlass;
        var foot = new Vector3(CarMiddle - _halfWidth, Waist, 0.76f);
        _mesh.Part = (int)CarSlot.Cabin;
        _mesh.Sweep(
            SmoothShapes.Bend(foot, foot + new Vector3(-0.12f, 0, 0.08f), middle + new Vector3(0.01f, -0.035f, 0.07f)),
            t => new Vector2(0.022f, 0.012f) * (1.3f - 0.5f * t),
            Vector3.UnitY,
            (_, _) => Plastic,
            6
        );
        // From here on the mirror is built around its own middle: turned first, then moved to its
        // place, then into the car's space. The arm above was still measured from the eyes.
        var eyes = _mesh.Place;
        _mesh.Place = Matrix4x4.CreateRotationY(DoorMirrorYaw * Angles.ToRadians) * Matrix4x4.CreateTranslation(middle) * eyes;
        var glass = new RoundedFrame(default, DoorMirrorHalf, 0.45f, 32);
        _mesh.Bezel(glass, (0.007f, -0.004f, Plastic), (0.004f, -0.007f, Plastic), (-0.001f, 0, Shadow));
        _mesh.Part = (int)CarSlot.Paint;
        _mesh.Bezel(
            glass,
            (-0.04f, 0.09f, Color.White),
            (0, 0.06f, Color.White),
            (0.011f, 0.02f, Color.White),
            (0.007f, -0.004f, Color.White)
        );
        // Has to come before Place is put back, because Glaze copies it for the glass.
        Glaze(glass, leftmost: 0.96f, rightmost: 0.5f);
        _mesh.Place = eyes;
    }

    private void InnerMirror()
    {
        var middle = InnerMirrorPlace;
        // The foot is halfway between the roof's corners and the front of the header, at z =
        // 0.625.
        var foot = new Vector3(CarMiddle + 0.05f, RoofY + 0.01f, (RoofCorner(1).Z + HeaderZ) / 2);
        _mesh.Part = (int)CarSlot.Cabin;
        _mesh.Sweep(
            t => Vector3.Lerp(foot, middle + new Vector3(0, 0.01f, 0.02f), t),
            _ => new(0.008f),
            Vector3.UnitX,
            (_, _) => Plastic,
            4,
            8
        );
        var eyes = _mesh.Place;
        _mesh.Place = Matrix4x4.CreateFromQuaternion(Angles.FromEuler(-7, InnerMirrorYaw, 0)) * Matrix4x4.CreateTranslation(middle) * eyes;
        var glass = new RoundedFrame(default, InnerMirrorHalf, 0.4f);
        _mesh.Bezel(
            glass,
            (-0.02f, 0.028f, Shadow),
            (0.002f, 0.02f, Plastic),
            (0.0055f, 0.004f, Plastic),
            (0.0045f, -0.003f, Plastic * 1.3f),
            (0, -0.003f, Plastic),
            (-0.001f, 0, Shadow)
        );
        // The ends lie evenly around 0.5, so the middle of this glass shows the middle of the
        // picture behind, whereas the door mirror's middle shows 0.73.
        Glaze(glass, leftmost: 0.9f, rightmost: 0.1f);
        _mesh.Place = eyes;
    }

    /// <summary>Fills a frame with mirror glass.</summary>
    /// <param name="leftmost">
    /// What the glass shows at its left edge: 0 is the left edge of the picture that a camera would take of what is behind, 1 the
    /// right one.
    /// </param>
    private void Glaze(RoundedFrame frame, float leftmost, float rightmost)
    {
        // The glass goes into a mesh of its own but has to lie in the housing just built, so it
        // takes over that mesh's present place and turn.
        _mirrors.Place = _mesh.Place;
        _mirrors.Fill(
            frame,
            Color.White,
            at => new(float.Lerp(leftmost, rightmost, 0.5f + at.X / frame.Half.X / 2), 0.5f + at.Y / frame.Half.Y / 2)
        );
    }
}
