using Slipline.Content.Cars.Workshop;
using Slipline.Engine.Drawing;
using Slipline.Game.Driving;

namespace Slipline.Content.Cars.Models;

/// <summary>Two lit dials behind the steering wheel. The driver looks at them from -z.</summary>
internal static class Instruments
{
    private const float Radius = 0.062f, Apart = 0.072f, Span = 125;
    private const float HighestSpeed = 360, HighestRpm = 8000;

    private static readonly Vector3 BehindWheel = new(0, 0.03f, 0.14f);
    private static readonly Material[] Face = [new("dial") { Smoothness = 0.5f, Emission = Color.Hex(0x0A0D12) }, new("dial marks") { BaseColor = Color.Hex(0xF4F6FA), Emission = Color.Hex(0xB9C2D0) }];
    private static readonly Material[] Hand = [new("dial needle") { BaseColor = Color.Hex(0xD9FF00), Emission = Color.Hex(0xD9FF00) }];
    private static readonly Mesh FaceMesh = BuildFace(), HandMesh = BuildHand();

    public static void Add(SceneObject body, Vector3 steeringWheel)
    {
        var panel = new SceneObject("Instruments", body) { Transform = { LocalPosition = steeringWheel + BehindWheel, LocalRotation = Angles.FromEuler(18, 0, 0) } };
        panel.Add(new CustomCarDashboard
        {
            RpmArrow = new(Dial("Revs", panel, -Apart), HighestRpm, Span, -Span),
            SpeedArrow = new(Dial("Speed", panel, Apart), HighestSpeed, Span, -Span),
        });
    }

    private static Transform Dial(string name, SceneObject panel, float x)
    {
        var dial = new SceneObject(name, panel) { Transform = { LocalPosition = new Vector3(x, 0, 0) } };
        dial.Add(new MeshRenderer { Mesh = FaceMesh, Materials = Face, VisibleTo = 2, CastsShadow = false });
        var hand = new SceneObject("Needle", dial) { Transform = { LocalRotation = Angles.About(Vector3.UnitZ, Span) } };
        hand.Add(new MeshRenderer { Mesh = HandMesh, Materials = Hand, VisibleTo = 2, CastsShadow = false });
        return hand.Transform;
    }

    private static Mesh BuildFace()
    {
        var mesh = new MeshBuilder { Color = Color.Hex(0x15171C) };
        mesh.Tube(new(0, 0, 0.02f), Vector3.Zero, Radius, Radius, 20);
        mesh.Part = 1;
        mesh.Color = Color.White;
        const int marks = 8;
        for (var i = 0; i <= marks; i++)
        {
            mesh.Place = Matrix4x4.CreateRotationZ((Span - 2 * Span * i / marks) * Angles.ToRadians);
            mesh.Box(new(0, Radius * 0.84f, -0.003f), new(0.0035f, 0.013f, 0.002f));
        }
        mesh.Place = Matrix4x4.Identity;
        return mesh.Build("dial");
    }

    private static Mesh BuildHand()
    {
        var mesh = new MeshBuilder();
        mesh.Box(new(0, Radius * 0.36f, -0.006f), new(0.0035f, Radius * 0.9f, 0.001f));
        return mesh.Build("dial needle");
    }
}
