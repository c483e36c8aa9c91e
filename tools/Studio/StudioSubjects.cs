/*
 * Joins the subjects of the studio's classes into one sequence, which the program lists, filters
 * by name and photographs.
 */
namespace Slipline.Studio;

/// <summary>All subjects of the studio.</summary>
internal static class StudioSubjects
{
    /// <summary>
    /// Every read builds all subjects anew, but not their scenes. The order here is that of the
    /// list and of a sheet, and a new class needs a line here to be found.
    /// </summary>
    public static IEnumerable<StudioSubject> All =>
        [
            .. MenuPhotos.Subjects,
            .. ModePhotos.Subjects,
            .. EventPhotos.Subjects,
            .. RaceStudio.Subjects,
            .. LeaderboardAnimationVisualTestScene.Subjects,
            .. CampaignPhotos.Subjects,
            .. MapStudio.Subjects,
            .. RoadDiagrams.Subjects,
            .. PropShow.Subjects,
            .. CarPhotos.Subjects,
            .. DamagePhotos.Subjects,
            .. RoadPhotos.Subjects,
            .. DriverPhotos.Subjects,
            .. GaragePhotos.Subjects,
            .. FlightPhotos.Subjects,
            .. BrokenPartPhotos.Subjects,
        ];
}
