using Slipline.Game.Ai;
using Slipline.Game.App;
using Slipline.Game.Economy;
using Slipline.Game.Presentation;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline.Game.Modes.Battle;

/// <summary>The state between the map screen and a battle: the rivals' cars stand on the chosen road, and the player picks one.</summary>
public sealed class PvpBotSelectionGSM(
    IFullScreenUIService ui,
    IBackgroundMusicService music,
    IRaceMapLoader maps,
    IBattleGameMode mode,
    ITravel travel,
    IPvpBotCarBodyPaintService paint,
    IPvpBotConfigSelector rivals,
    IPvpBotsPreviewManager previews
) : IGSMState, IPvpBotSelectionState
{
    private const float MusicFadeIn = 0.5f;
    private const float MusicFadeOut = 0.15f;

    private PvpBotSelectionScreen Screen => ui.FindUI<PvpBotSelectionScreen>()!;

    public async Task OnEnterAsync()
    {
        // Loading would leave a silence after the garage.
        music.PlayMidCalmMusic(MusicFadeIn);
        await maps.LoadMapAsync();
        maps.ShowMap();
        rivals.RecalculateBotConfigs();
        paint.SetColorUsage(PvpBotColorUsage.RandomFromConfig);
        await previews.CreatePreviewsAsync();
        previews.SelectPreview(rivals.GetSelectedBotConfigIndex());

        ui.InstantShow<CurrenciesScreenWithTopBar>();
        Screen.SubscribeOnButtonCallbacks(
            mode.ExitPvpBotSelection,
            () => Step(rivals.SelectPreviousBotConfig),
            () => Step(rivals.SelectNextBotConfig),
            Play
        );
        await ui.ShowAsync<PvpBotSelectionScreen>();
    }

    public async Task OnExitAsync()
    {
        music.StopMidCalmMusic(MusicFadeOut);
        maps.HideMap();
        ui.InstantHide<CurrenciesScreenWithTopBar>();
        await ui.HideAsync<PvpBotSelectionScreen>();
        previews.DestroyPreviews();
    }

    private void Step(Action select)
    {
        // While the curtain closes after Play, a step would start the battle against another, possibly locked, rival.
        if (travel.IsUnderWay)
            return;

        select();
        previews.SelectPreview(rivals.GetSelectedBotConfigIndex());
        Screen.UpdatePvpBotInfoView(PvpBotSelectionScreen.AnimationParam.PlayAnimation);
    }

    private void Play()
    {
        if (!rivals.GetSelectedBotConfig().IsLocked)
            mode.ConfirmPvpBotSelectionAndEnterGame();
    }
}
