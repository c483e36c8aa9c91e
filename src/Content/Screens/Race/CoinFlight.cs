/*
 * Builds one timeline that sends nine hidden coins one after another from a reward to the purse on
 * bowed paths and swells the purse at each landing; the caller has to play it.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Race;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>A handful of coins leaves a reward and lands in the player's purse, which swells with each.</summary>
internal static class CoinFlight
{
    private const int Coins = 9;
    private const float Seconds = AnimationConstants.CurrencyStraightFlyDuration,
        Bow = 0.16f;

    /// <summary>From the right end of the reward.</summary>
    private const float ToTheCoin = 19;

    public static Timeline Build(CanvasGroup screen, Stack reward, Stack purse)
    {
        var timeline = purse.NewTimeline();
        // The second key holds the scale at 1 until the first coin lands; without it the purse
        // would grow slowly during that whole flight.
        var swell = timeline.Track<float>(scale => purse.Transform.LocalScale = new Vector3(scale)).Key(0, 1).Key(Seconds, 1);
        for (var i = 0; i < Coins; i++)
        {
            // The sine throws the paths to both sides: coin 0 flies straight, coin 1 bows by about
            // 0.11 of the distance and coin 2 by about -0.16.
            var (start, bow) = (i * AnimationConstants.DelayBetweenFlyingCurrency, Bow * MathF.Sin(i * 2.4f));
            screen.With(MoneyIcon(Money.Coins, 52).At(Anchor.Center).Hidden().As(out var coin));
            timeline.Track<float>(way => Fly(coin, way, bow)).Key(0, 0).Key(start, 0).Key(start + Seconds, 1, Ease.SineIn);
            swell.Key(start + Seconds + 0.02f, 1.16f).Key(start + Seconds + 0.07f, 1);
        }
        return timeline;

        void Fly(CanvasGroup coin, float way, float bow)
        {
            coin.SceneObject.SetActive(way is > 0 and < 1);
            var (from, to) = (
                reward.Transform.TransformPoint(new Vector3(reward.RectTransform.Rect.Max.X - ToTheCoin, 0, 0)),
                purse.Transform.Children[0].Position
            );
            // The line from reward to purse, turned by a quarter and just as long, so that the bow
            // is a share of the distance.
            var aside = new Vector3(from.Y - to.Y, to.X - from.X, 0);
            coin.Transform.Position = Vector3.Lerp(from, to, way) + aside * bow * MathF.Sin(way * MathF.PI);
        }
    }
}
