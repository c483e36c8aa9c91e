using Slipline.Engine.Drawing;

namespace Slipline.Studio;

internal sealed record Shot(string Name, GameHost Host, Viewpoint From)
{
    /// <summary>The game with its camera at the viewpoint.</summary>
    public GameHost Aimed
    {
        get
        {
            // Runs one frame, so that objects that follow the camera can catch up. A game camera may change the view meanwhile.
            Host.Drawing.Viewpoint = From;
            Host.Frame(0);
            Host.Drawing.Viewpoint = From;
            return Host;
        }
    }
}

/// <summary>Builds a subject and finds the viewpoints to photograph it from.</summary>
internal static class Photographer
{
    // The default views as yaw and pitch: front left, back right, side, front, back and above.
    private static readonly (float Yaw, float Pitch)[] Round = [(145, 12), (-35, 14), (90, 4), (180, 4), (0, 6), (60, 60)];

    public static IEnumerable<Shot> Prepare(StudioSubject subject, float seconds, int only, Vector2 size)
    {
        var host = new GameHost();
        host.Input.ScreenSize = size;
        subject.Build(host);
        host.Frame(0.02f);
        for (var t = 0.02f; t < seconds; t += 0.02f)
            host.Frame(0.02f);
        var viewpoints = subject.Viewpoints.Length > 0 ? subject.Viewpoints : WalkRound(host);
        for (var i = 0; i < viewpoints.Length; i++)
            if (only == 0 || only == i + 1)
                yield return new Shot($"{subject.Name} {i + 1}", host, viewpoints[i]);
    }

    private static Viewpoint[] WalkRound(GameHost host)
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var renderer in host.Drawing.Renderers)
        {
            if (renderer.Mesh is not { } mesh)
                continue;
            for (var corner = 0; corner < 8; corner++)
            {
                var point = renderer.Transform.TransformPoint(
                    new(
                        (corner & 1) == 0 ? mesh.Min.X : mesh.Max.X,
                        (corner & 2) == 0 ? mesh.Min.Y : mesh.Max.Y,
                        (corner & 4) == 0 ? mesh.Min.Z : mesh.Max.Z
                    )
                );
                (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
            }
        }
        var (middle, radius) = ((min + max) / 2, Vector3.Distance(min, max) / 2);
        AddFloor(host, min.Y, middle, radius);
        return
        [
            .. Round.Select(angle =>
            {
                var turn = Angles.FromEuler(angle.Pitch, angle.Yaw, 0);
                return new Viewpoint(
                    middle - Vector3.Transform(Vector3.UnitZ, turn) * radius * 2.6f,
                    turn,
                    38,
                    radius * 0.05f,
                    radius * 1000
                );
            }),
        ];
    }

    private static void AddFloor(GameHost host, float height, Vector3 middle, float radius)
    {
        var mesh = new MeshBuilder();
        var size = radius * 40;
        mesh.Face(new(-size, 0, -size), new(-size, 0, size), new(size, 0, size), new(size, 0, -size));
        var floor = new SceneObject("floor") { Transform = { Position = middle with { Y = height } } };
        floor.Add(
            new MeshRenderer
            {
                Mesh = mesh.Build("floor"),
                Materials = [new("floor") { BaseColor = Color.Hex(0x77757A), Smoothness = 0.2f }],
            }
        );
        host.Scenes.Active.Add(floor);
    }
}
