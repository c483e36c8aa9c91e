/*
 * Shows the finish screen of the weekly event over a parked car, with the real leaderboard service
 * working on made-up data. BindLeaderboard registers the services, and Field stands in for both
 * the source of rivals and the store of the player's points. ShowClimb then records the new points
 * and opens the screen, in that order.
 */
using Slipline.Content.Cars;
using Slipline.Content.Screens;
using Slipline.Engine.Injection;
using Slipline.Game.Events;
using Slipline.Game.Foundation;
using Slipline.Game.Presentation;

namespace Slipline.Studio;

/// <summary>
/// The result of an event's run with its climb on the leaderboard, without playing a run. The climb starts at once, so the
/// studio's option for seconds selects its moment.
/// </summary>
internal static class LeaderboardAnimationVisualTestScene
{
    /// <summary>
    /// The climb goes from 5,200 to 48,000 points, past the 10,000 of the first group in
    /// Field.State and just short of the 50,000 of the second.
    /// </summary>
    private const int PointsBefore = 5200;
    private const int PointsAfter = 48_000;

    private static readonly DateTime Now = new(2030, 1, 3);

    public static IEnumerable<StudioSubject> Subjects =>
        [
            new(
                "ui/event-result",
                static host =>
                {
                    StudioRoad.Park(host, CarList.Build(CarList.All[0]));
                    ShowClimb(new ScreenStage(host, more: BindLeaderboard));
                },
                StudioRoad.See(new(0, 2.3f, -7.6f), Angles.FromEuler(7, 0, 0), 62)
            ),
        ];

    private static void BindLeaderboard(Bindings bind)
    {
        bind.Single<RaceSpeaker>().Itself();
        bind.Single<PlatformRandomService>();
        bind.Single<RandomUserName>();
        bind.Single<PlayerUserNameService>();
        bind.Single<PlayerLeaderboardStateService>();
        bind.Single<LeaderboardService>();
        // Field implements two interfaces, the rivals' data and the player's points, so this one
        // registration covers both.
        bind.Single<Field>();
    }

    private static void ShowClimb(ScreenStage stage)
    {
        var leaderboard = stage.Get<ILeaderboardService>();
        // The record is updated before the screen is shown, so the screen gets a leaderboard that
        // already knows the new points.
        leaderboard.TryUpdatePlayerRecord(PointsAfter);
        var screen = stage.Show(WeeklyEventViews.Finish).Require<WeeklyEventFinishScreen>();
        screen.Initialize();
        screen.OnShown(new(leaderboard, stage.Get<IPlayerLeaderboardStateService>(), PointsAfter));
    }

    /// <summary>A field of 4,000 rivals that does not change, and the player's points in it.</summary>
    private sealed class Field : ILeaderboardDataProvider, IPlayerLeaderboardPointsService
    {
        /// <summary>
        /// The first numbers of the three groups add up to the 4,000 rivals: 3000 + 900 + 100.
        /// </summary>
        private static readonly FakeLeaderboardState State = new(new(3000, 10_000), new(900, 50_000), new(100, 2_000_000));

        /// <summary>
        /// Belongs to the instance, so a new Field begins at PointsBefore again.
        /// </summary>
        private int _points = PointsBefore;

        /// <summary>
        /// Start and end share one fixed date and one state, which leaves the rivals no span in
        /// which to change and keeps the clock out of the data.
        /// </summary>
        public DateTime GetStartDate() => Now;

        public DateTime GetEndDate() => Now;

        public FakeLeaderboardState GetStartState() => State;

        public FakeLeaderboardState GetEndState() => State;

        public int GetNamesSeed() => 0;

        public int GetPlayerPoints() => _points;

        public void SetPlayerPoints(int score) => _points = score;
    }
}
