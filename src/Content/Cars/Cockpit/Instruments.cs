using Slipline.Engine.Drawing;
using Slipline.Game.Driving;

namespace Slipline.Content.Cars;

/// <summary>The needles of the two dials that are printed behind the steering wheel. The driver looks at them from -z.</summary>
internal static class Instruments
{
    private const float Span = DashboardArtwork.DialSpan,
        Radius = DashboardArtwork.DialRadius;

    private static readonly Material[] Hand = [new("dial needle") { BaseColor = Color.Hex(0xFF4A20), IsPrelit = true }];
    private static readonly Mesh HandMesh = BuildHand();

    public static void Add(SceneObject body, Vector3 steeringWheel, int dialSpeed)
    {
        var panel = new SceneObject("Instruments", body) { Transform = { LocalPosition = steeringWheel + CarBuilder.ToDials } };
        panel.Add(
            new CustomCarDashboard
            {
                RpmArrow = new(Needle("Revs", panel, -DashboardArtwork.DialsApart), DashboardArtwork.HighestRpm, Span, -Span),
                SpeedArrow = new(Needle("Speed", panel, DashboardArtwork.DialsApart), dialSpeed, Span, -Span),
            }
        );
    }

    private static Transform Needle(string name, SceneObject panel, float x)
    {
        var hand = new SceneObject(name, panel)
        {
            Transform = { LocalPosition = new Vector3(x, 0, -0.005f), LocalRotation = Angles.About(Vector3.UnitZ, Span) },
        };
        hand.Add(
            new MeshRenderer
            {
                Mesh = HandMesh,
                Materials = Hand,
                VisibleTo = 2,
                CastsShadow = false,
            }
        );
        return hand.Transform;
    }

    private static Mesh BuildHand()
    {
        var mesh = new MeshBuilder();
        mesh.Face(
            new(0.003f, -Radius * 0.15f, 0),
            new(-0.003f, -Radius * 0.15f, 0),
            new(-0.001f, Radius * 0.88f, 0),
            new(0.001f, Radius * 0.88f, 0)
        );
        return mesh.Build("dial needle");
    }
}
