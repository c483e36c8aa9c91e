using Slipline.Engine.Injection;
using Slipline.Game.Ai;
using Slipline.Game.Modes.Battle;

namespace Slipline.Game.App;

public static partial class FeaturesInstaller
{
    private static void BindBattleMode(Bindings bind)
    {
        bind.Single<BattleModeBackgroundCarsSpawnConfigProvider>();
    }

    private static void BindPvpBot(Bindings bind)
    {
        bind.Single<PvpBotVisualsService>();
        bind.Single<PvpBotVisualPreviewService>();
        bind.Single<PvpBotCarBodyPaintService>();
    }

    private static void BindPvpBotSelection(Bindings bind) { }
}
