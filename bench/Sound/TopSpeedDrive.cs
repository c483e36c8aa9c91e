using Slipline.Content.Cars;
using Slipline.Game.Presentation;

namespace Slipline.Bench;

/// <summary>Records a car at its top speed on an empty road, as heard in one of the player's views.</summary>
internal static class TopSpeedDrive
{
    /// <summary>Its bends are so wide that no car has to brake.</summary>
    private const string Map = "city-day";

    /// <summary>Metres along the road, and to the right of its centre.</summary>
    private const float Start = 400,
        Lane = 2;

    private const float SettlingSeconds = 2,
        Seconds = 6;

    /// <returns>The recording with its music, and without it.</returns>
    public static (float[] All, float[] WithoutMusic) Record(PlayerCar car, GameCameraMode view)
    {
        using var drive = new OpponentDrive(Map, car);
        using var recorder = new GameRecorder(drive.Host.Sound);
        drive.WaitForGo();
        var camera = drive.Get<IGameCameraService>();
        while (camera.ShownMode != view)
            camera.ChangeCameraMode();
        var kmh = drive.Player.CarController.MaxSpeedKmh;
        drive.Cruise(kmh);
        drive.Place(drive.Player, Start, Lane, kmh);
        drive.Run(SettlingSeconds);
        var start = recorder.Now;
        drive.Run(Seconds);
        return (recorder.Cut(start, recorder.Now), recorder.Cut(start, recorder.Now, withMusic: false));
    }
}
