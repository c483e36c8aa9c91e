/*
 * Runs the private binding methods of this partial class in one fixed sequence. A new method has
 * no effect until it is called here, and its place decides where its services stand in injected
 * lists. GameComposition calls InstallBindings once per container, before the installers that may
 * replace some of these bindings.
 */
using Slipline.Engine.Injection;

namespace Slipline.Game.App;

/// <summary>Binds the services of all features. Lists are injected in this order. Each subject has a file of its own.</summary>
public static partial class FeaturesInstaller
{
    public static void InstallBindings(Bindings bind)
    {
        BindGeneralServices(bind);
        BindGeneralGameServices(bind);
        BindMobileInputHUD(bind);
        BindCarPaint(bind);
        // This call and the next three set the order of the modes: test play, test drive, battle,
        // free ride, elimination.
        BindGameModes(bind);
        BindBattleMode(bind);
        BindFreeRideMode(bind);
        BindEliminationMode(bind);
        BindGamePauser(bind);
        BindPlayerServices(bind);
        BindCamera(bind);
        BindPlayerCarSkins(bind);
        BindRimSkins(bind);
        BindSuspensionModifications(bind);
        BindPvpBot(bind);
        BindPvpBotSelection(bind);
        BindRaceMap(bind);
        BindSoftCurrencies(bind);
        BindSoundServices(bind);
        BindStaticDataProvider(bind);
        BindStatsAndUpgrades(bind);
        BindDistanceServices(bind);
        BindGameEvents(bind);
        BindWinLose(bind);
        BindFlyingCurrencyService(bind);
        BindDriftUIServices(bind);
        BindMissions(bind);
        BindBackgroundCarsSpawner(bind);
        BindDialogScreen(bind);
        BindUI(bind);
        BindTutorials(bind);
        BindAnalytics(bind);
        BindWeeklyEvents(bind);
    }
}
