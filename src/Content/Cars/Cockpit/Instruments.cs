/*
 * Hangs the moving parts of the dashboard on a car's body. Add places the map, if the cockpit has
 * one, and the two needles, then gives the needles' transforms to CustomCarDashboard with the
 * range of each dial. Angles and radii come from DashboardArtwork, which also paints the faces, so
 * needles and marks agree only while both use the same constants.
 */
using Slipline.Engine.Drawing;
using Slipline.Game.Driving;

namespace Slipline.Content.Cars;

/// <summary>
/// What changes on the dashboard: the needles of the two dials, the unit of the speed, and the road on the map. The driver looks at them
/// from -z.
/// </summary>
internal static class Instruments
{
    private const float Span = DashboardArtwork.DialSpan;
    private const float Radius = DashboardArtwork.DialRadius;

    private static readonly Material[] Hand = [new("dial needle") { BaseColor = Color.Hex(0xFF4A20), IsPrelit = true }];
    private static readonly Material[] Map = [new("road map") { IsPrelit = true }];
    private static readonly Mesh HandMesh = BuildHand();

    /// <param name="display">The material of the dials' faces.</param>
    public static void Add(SceneObject body, Vector3 steeringWheel, BakedCockpit cockpit, Material display)
    {
        if (cockpit.Map is { } map)
            AddMap(body, map, cockpit.Glow);
        var panel = new SceneObject("Instruments", body) { Transform = { LocalPosition = steeringWheel + CarBuilder.ToDials } };
        // Unlike the panel it gets no position, so its mesh has to carry its place in the body's
        // space.
        var milesDial = new SceneObject("Miles Dial", body);
        Show(milesDial, cockpit.MilesDial, [display]);
        // Km/h and miles share this one needle and differ only in the value at the end of the
        // scale, which stays in km/h. A dial to 240 km/h is 149 mph, rounded up to 160 mph, so the
        // miles arrow ends at 257.5 km/h.
        var speed = new CustomDashboardIndicatorArrow(Needle("Speed", panel, DashboardArtwork.DialsApart), cockpit.DialSpeed, Span, -Span);
        panel.Add(
            new CustomCarDashboard
            {
                RpmArrow = new(Needle("Revs", panel, -DashboardArtwork.DialsApart), DashboardArtwork.MaxRpm, Span, -Span),
                SpeedArrow = speed,
                MilesArrow = speed with
                {
                    MaxIndicatorValue = DashboardArtwork.HighestMph(cockpit.DialSpeed) * DashboardArtwork.KilometresPerMile,
                },
                MilesDial = milesDial,
            }
        );
    }

    private static void AddMap(SceneObject body, MapScreen screen, Color route)
    {
        var display = new RoadMapDisplay(screen.Half, route);
        var map = new SceneObject("Map", body) { Transform = { LocalPosition = screen.Centre } };
        map.Add(display);
        Show(map, display.Mesh, Map);
    }

    private static Transform Needle(string name, SceneObject panel, float x)
    {
        // +Span turns the upright hand to the zero mark at the lower left, and the last mark is at
        // -Span. The 5 mm towards -z keep it in front of the face.
        var hand = new SceneObject(name, panel)
        {
            Transform = { LocalPosition = new Vector3(x, 0, -0.005f), LocalRotation = Angles.About(Vector3.UnitZ, Span) },
        };
        Show(hand, HandMesh, Hand);
        return hand.Transform;
    }

    private static void Show(SceneObject item, Mesh mesh, Material[] look) =>
        item.Add(
            new MeshRenderer
            {
                Mesh = mesh,
                Materials = look,
                VisibleTo = 2,
                CastsShadow = false,
            }
        );

    private static Mesh BuildHand()
    {
        var mesh = new MeshBuilder();
        // Points up from a pivot at the origin, with a short tail beyond it, and narrows from 6 mm
        // to 2 mm.
        mesh.Face(
            new(0.003f, -Radius * 0.15f, 0),
            new(-0.003f, -Radius * 0.15f, 0),
            new(-0.001f, Radius * 0.88f, 0),
            new(0.001f, Radius * 0.88f, 0)
        );
        return mesh.Build("dial needle");
    }
}
