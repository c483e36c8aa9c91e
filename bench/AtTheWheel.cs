using System.Diagnostics;
using Slipline.Content.Cars;
using Slipline.Engine.Input;
using Slipline.Game.Presentation;

namespace Slipline.Bench;

/// <summary>
/// Measures the delay from a key press to the front wheels, and the cost of HUD and camera. The exit code is 1 if a limit
/// is missed.
/// </summary>
internal static class AtTheWheel
{
    private const double MaxMilliseconds = 1.5;
    private const int Cameras = 3,
        FramesToWarmUp = 3000,
        FramesMeasured = 3000;
    private const float FrameSeconds = 1 / 60f,
        CruisingKmh = 130;

    public static int Run()
    {
        List<(string Text, bool IsMet)> results =
        [
            .. ((int[])[30, 60, 144]).Select(KeyToWheels),
            .. Enumerable.Range(0, Cameras).Select(HudAndCamera),
        ];
        foreach (var (text, isMet) in results)
            Console.WriteLine($"{(isMet ? "ok    " : "MISSED")} {text}");
        return results.All(static result => result.IsMet) ? 0 : 1;
    }

    /// <summary>The longest delay over all cars, and over presses at different times between two physics steps.</summary>
    private static (string, bool) KeyToWheels(int framesPerSecond)
    {
        var most = 0;
        foreach (var car in CarList.All)
        {
            using var drive = new TestDrive(car);
            var watch = drive.Host.Scenes.Active.Add(new SceneObject("Watch")).Add(new StepsUntilTurned(drive));
            for (var press = 0; press < 10; press++)
            {
                drive.Hold(1);
                drive.Host.Input.Set(Key.Right, true);
                drive.Host.Frame(1f / framesPerSecond);
                watch.Begin();
                for (var frame = 0; frame < framesPerSecond / 2 + press; frame++)
                    drive.Host.Frame(1f / framesPerSecond);
                drive.Host.Input.Set(Key.Right, false);
                most = Math.Max(most, watch.Steps);
            }
        }
        return (
            $"at {framesPerSecond} frames a second the wheels turn in physics step {most} after the frame that reads the key (limit: 1)",
            most == 1
        );
    }

    /// <summary>
    /// Measures whole frames without drawing, including the car's physics and all systems, of which HUD and camera are only
    /// a part.
    /// </summary>
    private static (string, bool) HudAndCamera(int camera)
    {
        using var drive = new TestDrive(map: "coast-evening");
        for (var i = 0; i < camera; i++)
            drive.Tap(Key.C);
        Cruise(drive, FramesToWarmUp);
        var (bytes, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
        Cruise(drive, FramesMeasured);
        (var milliseconds, bytes) = (
            Stopwatch.GetElapsedTime(start).TotalMilliseconds / FramesMeasured,
            GC.GetAllocatedBytesForCurrentThread() - bytes
        );
        var mode = drive.Game.Resolve<IGameCameraService>().GetCameraMode();
        return (
            $"{mode} at {drive.Car.SpeedKmh:0} km/h: {milliseconds:0.000} ms a frame (limit: {MaxMilliseconds}), {bytes} bytes in {FramesMeasured} frames",
            milliseconds < MaxMilliseconds && bytes == 0
        );
    }

    private static void Cruise(TestDrive drive, int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            drive.Host.Input.Set(Key.W, drive.Car.SpeedKmh < CruisingKmh);
            drive.Host.Frame(FrameSeconds);
        }
    }

    /// <summary>Added after the race's own systems, so that it reads the wheels just before each step simulates them.</summary>
    private sealed class StepsUntilTurned(TestDrive drive) : Component, IFixedUpdate
    {
        private bool _isWaiting;
        private float _angleBefore;

        public int Steps { get; private set; }

        private float Angle => drive.Car.Wheels.Max(static wheel => wheel.WheelCollider.SteerAngle);

        public void Begin() => (_isWaiting, _angleBefore, Steps) = (true, Angle, 0);

        public void FixedUpdate()
        {
            if (!_isWaiting)
                return;
            Steps++;
            _isWaiting = Angle < _angleBefore + 0.01f;
        }
    }
}
