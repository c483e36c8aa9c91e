namespace Slipline.Content.Maps;

internal sealed partial class PropBuilder
{
    private const float RoofMapSize = 2;

    /// <summary>A roof with its ridge along z. Both gables have the wall's colour.</summary>
    public void Gable(float x0, float x1, float z0, float z1, float eaves, float ridge, float overhang, Color roof, Color wall)
    {
        Roof(x0, x1, z0, z1, eaves, ridge, overhang, roof);
        mesh.Color = wall;
        Gablet(z1, 1);
        Gablet(z0, -1);

        void Gablet(float z, float facing)
        {
            var normal = new Vector3(0, 0, facing);
            var (a, b, c) = (
                mesh.Point(new(x0, eaves, z), normal),
                mesh.Point(new(x1, eaves, z), normal),
                mesh.Point(new((x0 + x1) / 2, ridge, z), normal)
            );
            if (facing > 0)
                mesh.Triangle(a, b, c);
            else
                mesh.Triangle(b, a, c);
        }
    }

    /// <summary>A roof with its ridge along z, open at both ends.</summary>
    public void Roof(float x0, float x1, float z0, float z1, float eaves, float ridge, float overhang, Color roof)
    {
        var (middle, fall) = ((x0 + x1) / 2, (ridge - eaves) / ((x1 - x0) / 2) * overhang);
        var (left, right, low, back, front) = (x0 - overhang, x1 + overhang, eaves - fall, z0 - overhang, z1 + overhang);
        In(SurfaceKind.Stone, roof);
        Sheet(new(middle, ridge, back), new(middle, ridge, front), new(right, low, front), new(right, low, back), RoofMapSize);
        Sheet(new(middle, ridge, front), new(middle, ridge, back), new(left, low, back), new(left, low, front), RoofMapSize);
        In(SurfaceKind.Matt, roof * 0.5f);
        if (!isFar)
        {
            // The underside of the eaves is visible from the road.
            mesh.Face(new(right, low, back), new(right, low, front), new(middle, ridge, front), new(middle, ridge, back));
            mesh.Face(new(left, low, front), new(left, low, back), new(middle, ridge, back), new(middle, ridge, front));
        }
    }

    /// <summary>Four walls whose texture keeps its size.</summary>
    public void Walls(float x0, float y0, float z0, float x1, float y1, float z1, float mapSize)
    {
        Sheet(new(x0, y0, z1), new(x1, y0, z1), new(x1, y1, z1), new(x0, y1, z1), mapSize);
        Sheet(new(x1, y0, z0), new(x0, y0, z0), new(x0, y1, z0), new(x1, y1, z0), mapSize);
        Sheet(new(x1, y0, z1), new(x1, y0, z0), new(x1, y1, z0), new(x1, y1, z1), mapSize);
        Sheet(new(x0, y0, z0), new(x0, y0, z1), new(x0, y1, z1), new(x0, y1, z0), mapSize);
    }

    /// <summary>An upright rectangle that faces +z.</summary>
    public void Pane(float x0, float y0, float x1, float y1, float z) =>
        mesh.Face(new(x0, y0, z), new(x1, y0, z), new(x1, y1, z), new(x0, y1, z));

    /// <summary>An upright rectangle that faces away from the middle, to the left or right.</summary>
    public void SidePane(float x, float z0, float y0, float z1, float y1)
    {
        if (x > 0)
            mesh.Face(new(x, y0, z1), new(x, y0, z0), new(x, y1, z0), new(x, y1, z1));
        else
            mesh.Face(new(x, y0, z0), new(x, y0, z1), new(x, y1, z1), new(x, y1, z0));
    }

    /// <summary>A four-sided pointed roof.</summary>
    public void Spire(Vector3 foot, float half, float height, Color color)
    {
        mesh.Color = color;
        var tip = foot + Vector3.UnitY * height;
        ReadOnlySpan<Vector3> corners = [new(-half, 0, half), new(half, 0, half), new(half, 0, -half), new(-half, 0, -half)];
        for (var i = 0; i < 4; i++)
        {
            var (a, b) = (foot + corners[i], foot + corners[(i + 1) % 4]);
            var normal = Vector3.Cross(b - a, tip - a);
            mesh.Triangle(mesh.Point(a, normal), mesh.Point(b, normal), mesh.Point(tip, normal));
        }
    }

    /// <summary>A roof with its ridge along x, for houses whose eaves face the street.</summary>
    public void Ridge(float x0, float x1, float z0, float z1, float eaves, float ridge, float overhang, Color roof, Color wall)
    {
        var place = Place;
        Place = Matrix4x4.CreateRotationY(MathF.PI / 2) * place;
        // A quarter turn takes z to x and x to -z.
        Gable(-z1, -z0, x0, x1, eaves, ridge, overhang, roof, wall);
        Place = place;
    }

    /// <summary>A square post between two points, thinner at its end.</summary>
    public void Leg(Vector3 from, Vector3 to, float half, float endHalf)
    {
        Vector3 P(Vector3 at, float x, float z) => at + new Vector3(x, 0, z);
        mesh.Face(P(from, -half, half), P(from, half, half), P(to, endHalf, endHalf), P(to, -endHalf, endHalf));
        mesh.Face(P(from, half, -half), P(from, -half, -half), P(to, -endHalf, -endHalf), P(to, endHalf, -endHalf));
        mesh.Face(P(from, half, half), P(from, half, -half), P(to, endHalf, -endHalf), P(to, endHalf, endHalf));
        mesh.Face(P(from, -half, -half), P(from, -half, half), P(to, -endHalf, endHalf), P(to, -endHalf, -endHalf));
    }
}
