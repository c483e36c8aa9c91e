namespace Slipline.Content.Studio;

/// <summary>What the studio can show. Each room lists its own.</summary>
public static class StudioSubjects
{
    public static IEnumerable<StudioSubject> All =>
    [
        .. Screens.Gallery.Subjects,
        .. Screens.CoreScreens.Subjects,
        .. Screens.SplashScreen.Subjects,
        .. Screens.NoticeScreens.Subjects,
        .. Screens.ModePhotos.Subjects,
        .. Screens.Race.RaceStudio.Subjects,
        .. Maps.MapStudio.Subjects,
        .. Cars.CarList.Subjects,
        .. Cars.Traffic.TrafficList.Subjects,
        .. Cars.Models.RoadPhotos.Subjects,
        .. Cars.Driver.DriverPhotos.Subjects,
        .. Garage.Showroom.Subjects,
        .. Cameras.CountdownFlights.Subjects,
        .. Cameras.RaceCameras.Subjects,
        .. Maps.Props.PropShow.Subjects,
    ];
}
