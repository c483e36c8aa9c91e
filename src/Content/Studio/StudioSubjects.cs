/*
 * Joins the subject lists that screens, events, campaign, maps, cars, garage, cameras and damage
 * declare into one sequence, in the order written here.
 */
namespace Slipline.Content.Studio;

/// <summary>All subjects of the studio. Each folder lists its own.</summary>
public static class StudioSubjects
{
    /// <summary>
    /// The list is put together anew at each read, so hold on to the result instead of reading the
    /// property in a loop. A new list of subjects appears only once it is spread in here.
    /// </summary>
    public static IEnumerable<StudioSubject> All =>
        [
            .. Screens.Gallery.Subjects,
            .. Screens.CoreScreens.Subjects,
            .. Screens.SplashScreen.Subjects,
            .. Screens.NoticeScreens.Subjects,
            .. Screens.ToastView.Subjects,
            .. Screens.ModePhotos.Subjects,
            .. Events.EventPhotos.Subjects,
            .. Screens.RaceStudio.Subjects,
            .. Screens.LeaderboardAnimationVisualTestScene.Subjects,
            .. Campaign.CampaignPhotos.Subjects,
            .. Maps.MapStudio.Subjects,
            .. Maps.RoadDiagrams.Subjects,
            .. Cars.CarList.Subjects,
            .. Cars.TrafficList.Subjects,
            .. Cars.RoadPhotos.Subjects,
            .. Cars.DriverPhotos.Subjects,
            .. Garage.Showroom.Subjects,
            .. Cameras.CountdownFlights.Subjects,
            .. Cameras.RaceCameras.Subjects,
            .. Maps.PropShow.Subjects,
            .. Damage.CrashParts.Subjects,
        ];
}
