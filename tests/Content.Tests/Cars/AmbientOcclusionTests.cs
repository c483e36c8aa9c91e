/*
 * Shades a strip of floor once alone and once beside a wall, and checks that the vertex colours
 * darken at the wall's foot and stay light at the far end.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Tests.Cars;

public class AmbientOcclusionTests
{
    [Fact]
    public void A_floor_is_darker_the_closer_it_lies_to_a_wall()
    {
        const int Columns = 8;
        var mesh = new MeshBuilder();
        // The strip runs from x = 0 to 8 and the wall stands at -0.1, so the first vertex is
        // nearest to it.
        for (var i = 0; i < Columns; i++)
            mesh.Face(new(i, 0, -1), new(i, 0, 1), new(i + 1, 0, 1), new(i + 1, 0, -1));
        var floor = mesh.Build("floor");
        var wall = new MeshBuilder();
        wall.Face(new(-0.1f, 0, -50), new(-0.1f, 1, -50), new(-0.1f, 1, 50), new(-0.1f, 0, 50));

        var alone = new AmbientOcclusion(floor).Shade(floor, [0], static _ => 1, inside: 0);
        var beside = new AmbientOcclusion(floor, wall.Build("wall")).Shade(floor, [0], static _ => 1, inside: 0);

        // In the open the light is full, 255. Half the light beside the wall gives √0.5 × 255 ≈
        // 180.
        Assert.All(alone.Vertices, static vertex => Assert.Equal(255u, vertex.Rgba & 255));
        // The wall hides half of the sky at its foot. The colour is the root of the light.
        Assert.InRange(beside.Vertices[0].Rgba & 255, 170u, 195u);
        Assert.InRange(beside.Vertices[^1].Rgba & 255, 245u, 255u);
    }
}
