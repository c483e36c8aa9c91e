using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>A box that cars collide with. Its origin is in the middle of its base.</summary>
internal readonly record struct CollisionBox(Matrix4x4 Place, Vector3 Size)
{
    public CollisionBox(float wide, float high, float deep, float x = 0, float z = 0)
        : this(Matrix4x4.CreateTranslation(x, 0, z), new(wide, high, deep)) { }

    /// <summary>Boxes that together form a round obstacle.</summary>
    public static CollisionBox[] Round(float radius, float high) =>
        [
            .. Enumerable
                .Range(0, 6)
                .Select(i => new CollisionBox(Matrix4x4.CreateRotationY(i * MathF.PI / 6), new(radius * 1.96f, high, radius * 0.53f))),
        ];

    /// <summary>Whether the box can hide a car from the camera: posts are too thin for it, and low things are seen over.</summary>
    public bool HidesACar => Size.Y > 2.2f && MathF.Min(Size.X, Size.Z) > 2;

    public void AddTo(MeshBuilder mesh)
    {
        mesh.Place = Place;
        mesh.Box(new(0, Size.Y / 2, 0), Size);
    }

    public CollisionBox At(Matrix4x4 place) => this with { Place = Place * place };

    /// <summary>x and z of the corners.</summary>
    public Vector2[] Corners => [Corner(-1, -1), Corner(1, -1), Corner(1, 1), Corner(-1, 1)];

    /// <summary>Whether the box is closer to another than a gap, ignoring heights.</summary>
    public bool Touches(CollisionBox other, float gap)
    {
        if (Vector3.Distance(Place.Translation, other.Place.Translation) > Size.Length() + other.Size.Length() + gap)
            return false;
        var (own, others) = (Corners, other.Corners);
        Vector2[] edges = [own[1] - own[0], own[2] - own[1], others[1] - others[0], others[2] - others[1]];
        return edges
            .Select(Vector2.Normalize)
            .All(axis =>
            {
                float Along(Vector2 corner) => Vector2.Dot(corner, axis);
                return own.Min(Along) - gap < others.Max(Along) && others.Min(Along) - gap < own.Max(Along);
            });
    }

    private Vector2 Corner(int x, int z)
    {
        var corner = Vector3.Transform(new Vector3(x * Size.X / 2, 0, z * Size.Z / 2), Place);
        return new(corner.X, corner.Z);
    }
}
