/*
 * Lets the traffic of the first city map drive for 70 s and compares the places of all its cars
 * after every second.
 */
using Slipline.Content.Maps;

namespace Slipline.Content.Tests.Maps;

public class OncomingCarsTests
{
    /// <summary>Metres between the middles of two cars, a little more than the longest one.</summary>
    private const float Closest = 8;

    [Fact]
    public void Cars_on_the_opposite_carriageway_never_run_into_each_other()
    {
        var host = TestGame.Create();
        OpenMap.Load(host, OpenMap.Hashes.First(static hash => hash.Contains("city")));
        for (var second = 0; second < 70; second++)
        {
            host.RunFrames(50);
            var cars = host
                .Drawing.Renderers.Where(static look => look.SceneObject.Name == "car")
                .Select(static look => look.Transform.Position);
            Vector3[] places = [.. cars];
            // With few or no cars the comparison below would pass without showing anything.
            Assert.True(places.Length > 20, $"{places.Length} cars");
            // As j stays below i, each pair is compared once and no car with itself.
            for (var i = 0; i < places.Length; i++)
            for (var j = 0; j < i; j++)
                Assert.True(Vector3.Distance(places[i], places[j]) > Closest, $"Two cars meet at {places[i]} after {second} s.");
        }
    }
}
