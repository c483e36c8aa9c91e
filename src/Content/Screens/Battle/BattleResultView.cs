/*
 * Builds the battle's block of the finish screen: the bars of player and rival side by side, a
 * reward card, and a row for an unlock. Build collects labels, bars and holders through out
 * variables and passes them to a BattleResultLines component on the root.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Modes.Battle;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The battle's lines on the finish screen.</summary>
internal static class BattleResultView
{
    private const float LineHeight = 78;

    public static Stack Build()
    {
        var lines = Column(
            0,
            Row(
                    Theme.WideGap,
                    Column(6, HudCaption("Battle.You"), ProgressBar(out var player, BattleBarView.PlayerColor, 20)).Wide(300).Growing(),
                    Column(
                            6,
                            HudCaption().Aligned(TextAlign.Right).As(out var name),
                            ProgressBar(out var bot, BattleBarView.RivalColor, 20)
                        )
                        .Wide(300)
                        .Growing()
                )
                .High(100),
            ResultParts.Card(Icon.Rivals, "FinishScreen.Rewards.Battle", out var rival, out var pay),
            Row(18, Picture(Icon.Trophy, 38, Theme.Accent), Strong().Colored(Theme.Accent).Growing().As(out var unlockedText))
                .High(LineHeight)
                .As(out var unlocked)
        );
        // ProgressBar is given no direction, so the player's bar is turned afterwards to fill the
        // same way as on the race HUD.
        player.SceneObject.Require<Image>().Fill = FillKind.ToLeft;

        var root = Column(0, lines).Named("BattleResult");
        // The component sits on the outer column and its holder is the inner one, so hiding the
        // lines does not switch off the component's own object.
        root.SceneObject.Add(
            new BattleResultLines
            {
                Holder = lines.SceneObject,
                RivalLabel = rival,
                PayLabel = pay,
                PlayerBar = player,
                BotBar = bot,
                BotNameLabel = name,
                UnlockedHolder = unlocked.SceneObject,
                UnlockedLabel = unlockedText,
            }
        );
        return root;
    }
}
