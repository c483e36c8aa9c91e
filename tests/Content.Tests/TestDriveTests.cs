/*
 * Drives the car of the test strip with scripted keys and checks the positions it passes. Drive
 * builds a new host for each run and advances it by 0.02 s a step, so step numbers stand for time:
 * 50 steps are one second.
 */
using Slipline.Content.TestStrip;
using Slipline.Engine.Input;

namespace Slipline.Content.Tests;

public class TestDriveTests
{
    /// <summary>Presses keys at given steps and gives back where the car went.</summary>
    private static List<Vector3> Drive(int steps, params (int Step, Key Key, bool Down)[] presses)
    {
        var host = TestGame.Create();
        var car = TestStrip.TestStrip.Drive(host).Body;
        var way = new List<Vector3>();
        for (var step = 0; step < steps; step++)
        {
            // Keys are set before the frame of their step and stay down until a later entry
            // releases them.
            foreach (var press in presses)
                if (press.Step == step) host.Input.Set(press.Key, press.Down);
            host.Frame(0.02f);
            way.Add(car.Position);
        }
        return way;
    }

    [Fact]
    public void The_same_keys_give_the_same_drive()
    {
        (int, Key, bool)[] keys =
        [
            (20, Key.Up, true), (200, Key.Right, true), (230, Key.Space, true), (250, Key.Space, false), (262, Key.Right, false),
            (270, Key.Left, true), (320, Key.Left, false), (340, Key.Up, false), (341, Key.Down, true),
        ];
        // Compared without tolerance, so chance or state left over from the first run would show.
        Assert.Equal(Drive(500, keys), Drive(500, keys));
    }

    [Fact]
    public void Gas_goes_forward_steering_right_goes_right_and_the_brake_stops()
    {
        var way = Drive(700, (50, Key.W, true), (250, Key.D, true), (275, Key.D, false), (300, Key.W, false), (300, Key.S, true), (440, Key.S, false), (440, Key.Space, true));
        Assert.Equal(0, Vector3.Distance(way[0], way[49]), 0.1f);
        // The gas is down from step 50, so this is the distance after 200 steps or 4 s.
        Assert.InRange(way[249].Z, 35, 90);
        Assert.True(way[299].X > way[249].X + 1);
        Assert.Equal(0, Vector3.Distance(way[650], way[699]), 0.01f);
    }
}
