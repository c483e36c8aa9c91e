/*
 * Checks that every halo outside the tunnels lies on lit glass, both in the near meshes and in the
 * far ones. The corners of the lit surfaces are gathered from all pieces of a map, and each halo
 * is compared with the box around the corners near it.
 */
using Slipline.Content.Maps;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Tests.Maps;

public class MapLampTests
{
    /// <summary>Metres around the middle of a halo in which its lamp's glass is looked for, and by which it may miss the glass.</summary>
    private const float LargestGlass = 2.8f;
    private const float Tolerance = 0.2f;

    private static readonly SurfaceKind[] Lit = [SurfaceKind.Lamp, SurfaceKind.Neon, SurfaceKind.AlwaysLit];

    public static TheoryData<string> Places => [.. MapList.Places.Select(static place => place.Key)];

    [Theory]
    [MemberData(nameof(Places))]
    public void Every_halo_sits_on_a_lamp_from_near_and_from_afar(string key)
    {
        var map = BakedMap.Open(MapList.Places.Single(place => place.Key == key));
        var halos = map.Lamps.Where(static lamp => lamp is { Halo: > 0, IsInTunnel: false }).Select(static lamp => lamp.Position).ToArray();
        Assert.NotEmpty(halos);
        foreach (var isFar in (bool[])[false, true])
        {
            // A piece without a far mesh is represented by its near one from afar as well.
            var glass = map.Pieces.SelectMany(piece => LitCorners(isFar ? piece.FarMesh ?? piece.Mesh : piece.Mesh)).ToArray();
            Assert.All(halos, halo => Assert.True(IsOnGlass(halo, glass), $"No lamp, far: {isFar}"));
        }
    }

    private static bool IsOnGlass(Vector3 halo, Vector3[] glass)
    {
        var near = Array.FindAll(glass, corner => Vector3.Distance(corner, halo) < LargestGlass);
        // Clamping gives the point of the box closest to the halo, so the distance is 0 inside it.
        // The check for an empty array must come first, because Aggregate throws on one.
        return near.Length > 0
            && Vector3.Distance(Vector3.Clamp(halo, near.Aggregate(Vector3.Min), near.Aggregate(Vector3.Max)), halo) < Tolerance;
    }

    private static IEnumerable<Vector3> LitCorners(Mesh mesh) =>
        from kind in Lit
        where (int)kind < mesh.Parts.Length
        from corner in mesh.Parts[(int)kind].Distinct()
        select mesh.Vertices[corner].Position;
}
