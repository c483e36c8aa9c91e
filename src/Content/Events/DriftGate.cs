using Slipline.Content.Screens;
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;
using Slipline.Game.Ecs;
using Slipline.Game.Events.Drift;

namespace Slipline.Content.Events;

/// <summary>A glowing arch with "x2" in it, and a beam that shows it over the containers. Sizes are metres.</summary>
internal static class DriftGate
{
    private const float HalfWidth = 7.5f;
    private const float Height = 5.4f;
    private const float BeamHeight = 70;

    private static readonly Color Waiting = Color.Hex(0x2FD8FF);

    public static Template<EntityView> CreateTemplate()
    {
        var mesh = BuildMesh();
        var material = new Material("Drift gate")
        {
            BaseColor = Waiting,
            // Less than full, so that daylight still models the tubes.
            Emission = Waiting * 0.45f,
            Smoothness = 0,
            Surface = Surface.Transparent,
            TwoSided = true,
        };
        return new(
            "Drift gate",
            () =>
            {
                var gate = new SceneObject("Drift gate");
                gate.Add(
                    new MeshRenderer
                    {
                        Mesh = mesh,
                        Materials = [material],
                        CastsShadow = false,
                    }
                );
                gate.Add(
                    new BoxCollider
                    {
                        IsTrigger = true,
                        Center = new(0, Height / 2, 0),
                        Size = new(2 * HalfWidth, Height, 1.5f),
                    }
                );
                var lamp = gate.Add(
                    new Lamp
                    {
                        Color = Waiting,
                        Radius = 13,
                        Halo = 0,
                    }
                );
                gate.Add<TransformRegistrar>();
                var behaviour = gate.Add(
                    new DriftPointsMultiplierBehaviour
                    {
                        GrantedColor = Theme.Accent,
                        DeniedColor = Color.Hex(0xFF3020),
                        Lamp = lamp,
                    }
                );
                gate.Add(new DriftPointsMultiplierRegistrar { Behaviour = behaviour });
                gate.Add<EntityView>();
                return gate;
            }
        );
    }

    private static Mesh BuildMesh()
    {
        var mesh = new MeshBuilder();
        var foot = new Vector3(HalfWidth, 0, 0);
        var shoulder = foot with { Y = Height - 1.2f };
        var top = new Vector3(HalfWidth - 1.2f, Height, 0);
        var mirror = new Vector3(-1, 1, 1);
        // Darker than the lettering.
        mesh.Color = new Color(0.4f, 0.4f, 0.4f);
        foreach (var post in (Vector3[])[foot * mirror, foot])
            mesh.Tube(post, post with { Y = 0.5f }, 0.55f, 0.35f);
        Pipe(mesh, 0.26f, foot * mirror, shoulder * mirror, top * mirror, top, shoulder, foot);
        mesh.Color = Color.White;
        Stroke(mesh, new(-2.3f, 0.2f), new(-0.5f, 1.9f));
        Stroke(mesh, new(-2.1f, 1.9f), new(-0.7f, 0.2f));
        Stroke(
            mesh,
            new(0.5f, 2.1f),
            new(0.9f, 2.65f),
            new(1.6f, 2.8f),
            new(2.2f, 2.5f),
            new(2.25f, 1.85f),
            new(0.2f, 0.2f),
            new(2.1f, 0.2f)
        );

        // A faint sheet of light across the opening, and a glow on the ground before and behind it.
        var left = new Vector3(-HalfWidth, 0.06f, 0);
        var right = left with { X = HalfWidth };
        Fade(mesh, left, right, new(0, 2.6f, 0), 0.3f);
        Fade(mesh, left, right, new(0, 0, 3), 0.2f);
        Fade(mesh, left, right, new(0, 0, -6), 0.2f);

        // Two crossed faces, so that the beam is seen from every side.
        var beam = new Vector3(0, Height + 10, 0);
        foreach (var across in (Vector3[])[new(0.7f, 0, 0), new(0, 0, 0.7f)])
        {
            Fade(mesh, beam - across, beam + across, new(0, BeamHeight, 0), 0.4f);
            Fade(mesh, beam - across, beam + across, new(0, -6.5f, 0), 0.4f);
        }
        return mesh.Build("Drift gate");
    }

    /// <summary>One line of the lettering, which hangs below the beam: above it, the HUD would hide it from a car close by.</summary>
    private static void Stroke(MeshBuilder mesh, params ReadOnlySpan<Vector2> points)
    {
        const float scale = 0.72f;
        var baseline = new Vector3(0, Height - 2.6f, 0);
        Span<Vector3> line = stackalloc Vector3[points.Length];
        for (var i = 0; i < points.Length; i++)
            line[i] = baseline + new Vector3(points[i] * scale, 0);
        Pipe(mesh, 0.2f, line);
    }

    /// <summary>A closed tube along a line in the plane of the gate.</summary>
    private static void Pipe(MeshBuilder mesh, float radius, params ReadOnlySpan<Vector3> points)
    {
        const int sides = 8;
        const float sharpestMitre = 0.6f;
        // The first and the last ring have no size: they close the ends.
        for (var ring = -1; ring <= points.Length; ring++)
        {
            var i = Math.Clamp(ring, 0, points.Length - 1);
            var before = Vector3.Normalize(i > 0 ? points[i] - points[i - 1] : points[1] - points[0]);
            var after = i < points.Length - 1 ? Vector3.Normalize(points[i + 1] - points[i]) : before;
            var axis = Vector3.Normalize(before + after);
            var across = Vector3.Cross(Vector3.UnitZ, axis);
            var width = ring == i ? radius / MathF.Max(Vector3.Dot(axis, before), sharpestMitre) : 0;
            var depth = ring == i ? radius : 0;
            for (var side = 0; side <= sides; side++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * side / sides);
                var corner = mesh.Point(points[i] + across * cos * width + Vector3.UnitZ * sin * depth, across * cos + Vector3.UnitZ * sin);
                if (ring >= 0 && side > 0)
                    mesh.Quad(corner - sides - 2, corner - sides - 1, corner, corner - 1);
            }
        }
    }

    /// <summary>A face that fades from an alpha at its first edge to 0 along a direction.</summary>
    private static void Fade(MeshBuilder mesh, Vector3 from, Vector3 to, Vector3 direction, float alpha)
    {
        var normal = Vector3.Cross(to - from, direction);
        mesh.Color = Color.White.WithAlpha(alpha);
        var first = mesh.Point(from, normal);
        var second = mesh.Point(to, normal);
        mesh.Color = Color.White.WithAlpha(0);
        mesh.Quad(first, second, mesh.Point(to + direction, normal), mesh.Point(from + direction, normal));
    }
}
