using Slipline.Content.Cars;
using Slipline.Engine.Input;
using Slipline.Game.Events;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Battle;
using Slipline.Game.Race;
using Slipline.Game.Services;

namespace Slipline;

public sealed partial class ScreenTour
{
    private void TakeFreeRide()
    {
        Game.StartFreeRide(0);
        Drive("free-ride", RacingDriver.Bold(), 20, awaitsTutorial: true);
        Game.Press<GameScreen>(static s => s.PauseButton);
        See("pause");
        Game.Press<PauseScreen>(static s => s.SettingsButton);
        foreach (var _ in Game.Find<SettingsScreen>()!.Tabs.TakeWhile(static tab => tab is not CameraSettingsTab))
            Game.Tap(Key.E);
        See("pause-camera");
        GoBack(2);

        Game.Player!.ReplaceTravelDistance(6000).ReplaceHp(0);
        Game.Wait("The offer of a repair", () => Game.Find<ReviveScreen>() is { IsLive: true });
        See("repair-offer");
        Game.PressOnce(Game.Find<ReviveScreen>()!.ReviveButton.Button);
        See("pit-stop-repair");
        Game.Pass(PitStopScreen.Duration);
        Drive("free-ride-repaired", new LaneDriver(2), 2);

        Game.EndRide();
        See("free-ride-result", ResultSeconds);
        Game.PressOnce(Game.Find<FinishScreen>()!.DoubleRewardButton.Button);
        See("pit-stop-reward");
        Game.Pass(PitStopScreen.Duration);
        See("free-ride-doubled", CameraSeconds);
        Game.GoHome();

        Game.StartFreeRide(0);
        Drive("free-ride-again", new LaneDriver(2), 6);
        Game.Player!.ReplaceHp(0);
        See("wrecked", 1);
        See("wrecked-result", ResultSeconds);
        Game.GoHome();
    }

    private void RaceCampaign()
    {
        var cars = Game.Get<IPlayerCarSkinController>();
        cars.ForceUnlockAllSkins();
        cars.TrySaveSelectedSkinByHash(Ixion.Car.Hash);
        Game.OpenRaceCards();
        Game.StartCampaignRace();
        Drive("race", RacingDriver.Bold(), 20, awaitsTutorial: true);
        Game.DecideCampaignRace(isWon: false);
        See("race-lost", 1);
        See("race-lost-result", ResultSeconds);
        Game.Press<FinishScreen>(static s => s.ReplayButton);
        Game.WaitForTheCampaignRace();
        Game.DecideCampaignRace(isWon: true);
        See("race-won", 1);
        See("race-won-result", ResultSeconds);
        Game.GoHome();
    }

    private void FightBattle()
    {
        Game.OpenRivalSelection();
        See("rivals", CameraSeconds);
        Game.Tap(Key.Right);
        See("rivals-locked", CameraSeconds);
        Game.Tap(Key.Left);
        Game.Press<PvpBotSelectionScreen>(static s => s.PlayButton);
        Game.WaitForTheStart();
        Drive("battle", RacingDriver.Bold(), 20, awaitsTutorial: true);
        PlayedBattles.Condition!.ReplaceTimeLeft(0.5f).ReplaceBotProgress01(0.2f);
        See("battle-won", 1.5f);
        See("battle-result", ResultSeconds);
        Game.GoHome();
    }

    private void RunEvents()
    {
        SeeRun("weave", GameModeHash.TrafficWeaveEvent, RacingDriver.Bold());
        SeeRun("drift", GameModeHash.DriftEvent, new Drifter());
        Game.Event(GameModeHash.DriftEvent).LeaderboardService.TryUpdatePlayerRecord(int.MaxValue);
        Game.Clock().Now += TimeSpan.FromDays(7);
        Game.Wait("The week's reward", () => Game.Find<WeeklyEventsRewardScreen>() is { IsLive: true });
        See("week-reward", CameraSeconds);
        Game.Press<WeeklyEventsRewardScreen>(static s => s.ClaimRewardButton);
        Game.Pass(CameraSeconds);
    }

    private void SeeRun(string name, GameModeHash mode, Driver driver)
    {
        var run = Game.StartRun(mode);
        Drive(name, driver, 20, awaitsTutorial: mode == GameModeHash.TrafficWeaveEvent);
        run.ReplaceTimeLeft(0.5f);
        See($"{name}-over", 1.5f);
        Game.Wait("The leaderboard", () => Game.Find<WeeklyEventFinishScreen>()?.NextButton.IsUsable == true);
        See($"{name}-result");
        Game.LeaveRun();
        GoBack(2);
    }
}
