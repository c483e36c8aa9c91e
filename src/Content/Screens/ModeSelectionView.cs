using Slipline.Content.Icons;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Modes;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>One card for each way to race.</summary>
public static class ModeSelectionView
{
    private const float CardWidth = 430, CardHeight = 500, SwipeSeconds = 0.35f;
    private const int RacesBeforeBattles = 3;

    public static ScreenTemplate<GameModeSelectionScreen> Template => new("Modes", () =>
    {
        var root = Screen("Modes",
            Dim(),
            Layers(
                Row(28,
                    Card(GameModeHash.Campaign, Icon.Trophy, "Mode.Campaign", out var campaign),
                    Card(GameModeHash.Battle, Icon.Rivals, "Mode.Battle", out var battle, RacesBeforeBattles),
                    Card(GameModeHash.FreeRide, Icon.Road, "Mode.FreeRide", out var freeRide)).At(Spot.Center, 0, 20)).Filling().As(out var deck));
        return root.SceneObject.Add(new GameModeSelectionScreen
        {
            Buttons = [campaign, battle, freeRide],
            ShowDirector = Rise(deck, root), SwipeHideDirector = Swipe(deck, 0, -1), SwipeShowDirector = Swipe(deck, -1, 0),
        });
    });

    private static ExtendedButton Card(GameModeHash mode, Icon icon, string key, out IGameModeSelectionButton entrance, int racesNeeded = 0)
    {
        var card = Parts.Card(out _,
            Column(14,
                Row(0, Picture(icon, 110, Look.Accent), Spacer(), Picture(Icon.Lock, 44, Look.QuietText).As(out var locked)),
                Spacer(),
                Heading(key).As(out var name),
                Paragraph(key + ".Info", CardWidth - 80).As(out var info),
                Quiet().Colored(Look.Accent).As(out var needed)).Filling(new Insets(40, 36))).Sized(CardWidth, CardHeight).Named(key);
        card.Get<ButtonLook>()!.Colors = ButtonColors.Secondary;
        if (racesNeeded == 0)
        {
            foreach (var part in new UiComponent[] { locked, needed }) part.Hidden();
            entrance = card.SceneObject.Add(new GameModeSelectionButton { GameModeHash = mode, Button = card });
        }
        else
        {
            entrance = card.SceneObject.Add(new GameModeSelectionButtonLockedByCampaign
            {
                GameModeHash = mode, Button = card, CompletedRacesNeeded = racesNeeded, NeededCountLabel = needed, ModeName = name,
                UnlockedColor = Look.Text, LockedColor = Look.FaintText, LockedParts = [locked.SceneObject, needed.SceneObject], UnlockedParts = [info.SceneObject],
            });
        }
        return card;
    }

    /// <summary>The cards come up into the dimmed picture.</summary>
    private static Timeline Rise(CanvasGroup deck, CanvasGroup screen)
    {
        var timeline = deck.SceneObject.Add(new Timeline());
        timeline.Track<float>(alpha => screen.Alpha = alpha).Key(0, 0).Key(0.2f, 1, Ease.SineOut);
        timeline.Track<float>(down => Place(deck, 0, down)).Key(0, -0.07f).Key(0.3f, 0, Ease.CubicOut);
        return timeline;
    }

    /// <summary>From and to are widths of the screen.</summary>
    private static Timeline Swipe(CanvasGroup deck, float from, float to)
    {
        var timeline = deck.SceneObject.Add(new Timeline());
        timeline.Track<float>(across => Place(deck, across, 0)).Key(0, from).Key(SwipeSeconds, to, to == 0 ? Ease.CubicOut : Ease.CubicIn);
        return timeline;
    }

    private static void Place(CanvasGroup deck, float x, float y) =>
        (deck.RectTransform.AnchorMin, deck.RectTransform.AnchorMax) = (new Vector2(x, y), new Vector2(1 + x, 1 + y));
}
