/*
 * Checks when a card of the mode selection screen lets the player into its mode. The container is
 * given two fakes: Doors records the modes that were entered, and Campaign holds the number of
 * completed races that the test sets. The screen is created through the UI service, its cards are
 * pressed by code, and the list in Doors is compared after each stage.
 */
using Slipline.Content.Screens;
using Slipline.Engine.Injection;
using Slipline.Game.Foundation;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Ui;

namespace Slipline.Content.Tests.Screens;

public class ModeSelectionTests
{
    private readonly GameHost _host = TestGame.Create();
    private readonly Doors _doors = new();
    private readonly Campaign _campaign = new();

    [Fact]
    public void A_mode_can_be_chosen_once_its_card_has_stopped_and_the_campaign_has_unlocked_it()
    {
        var container = Container.Build(
            _host,
            bind =>
            {
                NullService.BindAll(bind);
                bind.Single<ContainerSceneObjectInstantiator>();
                bind.Single<FullScreenUIService>();
                bind.Instance<IGameModeSelector>(_doors);
                bind.Instance<IEliminationRaceChapterProgressService>(_campaign);
            }
        );
        var canvas = Engine.Ui.Canvas.Create("Screens");
        _host.Scenes.Active.Add(canvas.SceneObject);
        var screens = container.Resolve<IFullScreenUIService>();
        // The service needs the factory before it is asked to show the screen, and the screen can
        // be found only once it is shown.
        screens.AddUIFactory(
            new FullScreenUIFactory(container.Resolve<ISceneObjectInstantiator>(), ModeSelectionView.Template, canvas.Transform)
        );
        new GameModeSelectorUIService(screens).ShowUIFromMenu();
        var screen = screens.FindUI<GameModeSelectionScreen>()!;
        var (campaign, freeRide, battle) = (Card(GameModeHash.Campaign), Card(GameModeHash.FreeRide), Card(GameModeHash.Battle));

        // The cards are still moving in, so even a mode that is open must ignore the press.
        freeRide.Button.Submit();
        Assert.Empty(_doors.Entered);
        _host.RunFrames(30);
        // The cards have stopped, but with no completed race Battle stays locked, while the other
        // two modes open.
        battle.Button.Submit();
        Assert.Empty(_doors.Entered);
        freeRide.Button.Submit();
        campaign.Button.Submit();
        Assert.Equal([GameModeHash.FreeRide, GameModeHash.Campaign], _doors.Entered);

        _campaign.Completed = 3;
        // The cards take up the new progress as the show animation runs again, and running it to
        // its end also makes them accept presses.
        _host.Run(screen.PlaySwipeShowAnimationAsync());
        battle.Button.Submit();
        Assert.Equal([GameModeHash.FreeRide, GameModeHash.Campaign, GameModeHash.Battle], _doors.Entered);

        GameModeSelectionButton Card(GameModeHash mode) =>
            screen.Buttons.OfType<GameModeSelectionButton>().Single(card => card.GameModeHash == mode && card.Button.IsLive);
    }

    private sealed class Doors : IGameModeSelector
    {
        public List<GameModeHash> Entered { get; } = [];
        public bool IsGameModeSelected => false;

        /// <summary>
        /// Choosing a mode must not ask for a current one, as IsGameModeSelected says that there is
        /// none.
        /// </summary>
        public IGameMode GetCurrentGameMode() => throw new InvalidOperationException();

        public void EnterGameMode(GameModeHash gameModeHash) => Entered.Add(gameModeHash);
    }

    private sealed class Campaign : IEliminationRaceChapterProgressService
    {
        /// <summary>
        /// The only progress that the test changes. The other members return constants.
        /// </summary>
        public int Completed { get; set; }

        public bool IsAllRacesCompleted() => false;

        public float GetTotalProgress01() => 0;

        public int GetCompletedRacesCount() => Completed;

        public int GetTotalRacesCount() => 10;

        public float GetChapterProgress01() => 0;

        public int GetCompletedRacesCountInChapter() => 0;

        public int GetTotalRacesCountInChapter() => 0;
    }
}
