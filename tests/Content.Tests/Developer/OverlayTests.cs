/*
 * Tests what the developer overlays draw: gizmos in a race, telemetry in a test drive and the road
 * diagrams of the studio. The gizmo and diagram tests read the lines and texts collected in the
 * host's Drawing.Debug. The telemetry test parses the numbers on the labels and compares them with
 * values taken straight from the car and the road.
 */
using System.Globalization;
using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.Developer;
using Slipline.Game.Foundation;
using Slipline.Game.World;
using Slipline.Studio;

namespace Slipline.Content.Tests.Developer;

public class OverlayTests
{
    [Fact]
    public void Gizmos_show_the_steering_of_the_start_and_the_gaps_in_traffic_and_end_with_the_race()
    {
        using var folder = new TemporaryFolder();
        using var game = DeveloperGame.Start(folder, "gizmos");
        // DeveloperGame saved a preset without traffic, and the gaps between vehicles need some,
        // so it is replaced before the ride starts.
        game.Get<ITrafficPresetService>().SavePreset(TrafficSpeedPreset.Normal, TrafficDensityPreset.Extreme);
        var drawn = game.Host.Drawing.Debug;
        game.StartFreeRide(0);
        // The red lines mark the steering and do not appear at once, so the test waits for the
        // first before it reads one.
        game.Wait("The steering", () => drawn.Lines.Any(static line => line.Color == new Color(1, 0, 0)));
        var heading = drawn.Lines.First(static line => line.Color == new Color(1, 0, 0));
        Assert.True(Vector3.Distance(heading.From, game.Player!.Transform.Position) < 1, $"{heading}");

        var mostTexts = 0;
        // Keeps the highest count of any frame, as the frame after the drive may happen to show no
        // text.
        game.Host.FrameEnded += () => mostTexts = Math.Max(mostTexts, drawn.Texts.Count);
        game.Drive(new LaneDriver(2, 60), 12);
        Assert.NotEqual(0, mostTexts);
        game.EndRide();
        game.GoHome();
        Assert.Empty(drawn.Lines);
    }

    [Fact]
    public void The_telemetry_of_test_play_follows_the_car()
    {
        using var drive = new TestDrive(developerJson: """{ "telemetry": true }""");
        drive.Hold(3, Key.Up);

        Assert.Equal(drive.Car.SpeedKmh, Read<CarControllerKinematicsTelemetry>("Speed KMH"), 1f);
        var road = drive.Host.Scenes.FindInScenes<IRaceMapSplineBehaviour>()!;
        // Worked out afresh from the car's position, so the panel's figure is compared with an
        // independent one.
        Assert.Equal(road.CalculateDistanceFromStart(drive.Car.Transform.Position), Read<RoadPositionTelemetry>("Road Distance"), 2f);
        Assert.Equal(0, Read<CarControllerDriftModuleTelemetry>("Drift 01"));

        // The labels of the rear left wheel's sideways graph.
        var labels = drive.Host.Scenes.FindInScenes<WheelColliderSlipVisualizer>()!.SceneObject.GetAllInChildren<Label>();
        var slip = labels.Single(static label => label.SceneObject.Name.EndsWith("Current Label 10"));
        // Driving straight causes no sideways slip worth a label, so it starts hidden; the turn
        // with Space held then makes the wheel slide.
        Assert.False(slip.IsLive);
        drive.Hold(0.7f, Key.Left, Key.Space);
        Assert.True(slip.IsLive);
        drive.Car.RearLeftWheel.WheelCollider.GetGroundHit(out var hit);
        // The label shows the slip without its sign.
        Assert.Equal(MathF.Abs(hit.SidewaysSlip), float.Parse(slip.Text, CultureInfo.InvariantCulture), 0.03f);

        float Read<TPanel>(string caption)
            where TPanel : TelemetryPanel
        {
            // Finds the one line with this caption and cuts off the caption, the colon and the
            // space. For Speed KMH: 87.5 the caption has 9 characters, so the number starts at
            // index 11. A missing or repeated caption makes Single throw.
            var lines = drive.Host.Scenes.FindInScenes<TPanel>()!.DebugText.Text.Split('\n');
            return float.Parse(lines.Single(line => line.StartsWith(caption + ": "))[(caption.Length + 2)..], CultureInfo.InvariantCulture);
        }
    }

    [Fact]
    public void Every_road_diagram_draws_its_road()
    {
        Assert.All(
            RoadDiagrams.Subjects,
            static subject =>
            {
                // Each diagram gets a host of its own, so lines of one cannot count for another.
                var host = TestGame.Create();
                subject.Build(host);
                host.RunFrames(1);
                var drawn = host.Drawing.Debug;
                Assert.True(drawn.Lines.Count > 100 && drawn.Texts.Count > 1, subject.Name);
                Assert.All(drawn.Lines, static line => Assert.True(float.IsFinite(line.From.Length() + line.To.Length())));
                // Two texts at the same place would cover each other.
                Assert.Distinct(drawn.Texts.Select(static text => text.Position));
            }
        );
    }
}
