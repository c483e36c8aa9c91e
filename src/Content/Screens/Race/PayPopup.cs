/*
 * Shows a payment by running one timeline, Motion, whose first track feeds the elapsed seconds to
 * ShowAt, which derives place, scale and alpha from them. Show stores the text and the end points
 * before it restarts the timeline, so a new payment replaces one still in flight. The second track
 * makes the score's coin swell as the popup arrives.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Foundation;
using Slipline.Game.Race;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>A coin with an amount that appears, stays for a moment, and flies into the score. Without a score it fades.</summary>
internal sealed class PayPopup : UiComponent, IPayPopup
{
    private const float SpringSeconds = 0.22f;
    private const float FliesAt = 0.55f;
    private const float Seconds = 0.95f;

    /// <summary>From the score's coin to where the flight bends: below the labels at the top edge, and above the car's health.</summary>
    private static readonly Vector3 BendFromCoin = new(760, -55, 0);

    private IStringBuilderService _texts = null!;
    private Vector2 _from;
    private Vector2 _to;
    private float _scale;

    public required Label Amount { get; init; }
    public required CanvasGroup Group { get; init; }
    public required Timeline Motion { get; init; }
    public required RectTransform ScoreCoin { get; init; }

    public static PayPopup Build(RectTransform scoreCoin)
    {
        var row = Row(10, MoneyIcon(Money.Coins, 50), Number(72, "").Colored(Theme.Coin).As(out var amount))
            .Shadowed()
            .Backed(20, 0)
            .At(Anchor.Center);
        // Lighter than the backing of lasting figures, since it appears over the road.
        row.SceneObject.Require<Image>().Color = Theme.Dark.WithAlpha(0.4f);
        var popup = row.SceneObject.Add(
            new PayPopup
            {
                Amount = amount,
                Group = row.SceneObject.Add(new CanvasGroup { Alpha = 0 }),
                Motion = row.NewTimeline(),
                ScoreCoin = scoreCoin,
            }
        );
        // Linear keys from 0 to Seconds map time onto itself, so ShowAt receives plain seconds.
        popup.Motion.Track<float>(popup.ShowAt).Key(0, 0).Key(Seconds, Seconds, Ease.Linear);
        // The coin swells from 0.91 to 0.98 seconds, around the arrival at 0.95, and settles at
        // 1.2, so the timeline outlasts the flight.
        popup
            .Motion.Track<float>(scale => scoreCoin.LocalScale = new Vector3(scale))
            .Key(0, 1)
            .Key(Seconds - 0.04f, 1)
            .Key(Seconds + 0.03f, 1.45f)
            .Key(Seconds + 0.25f, 1, Ease.CubicOut);
        return popup;
    }

    public void SetDependencies(IStringBuilderService texts) => _texts = texts;

    public void Show(int amount, Vector2 from, Vector2 to, float scale)
    {
        Amount.SetText(_texts.CleanReusableSb.Append('+').AppendInt_CommasBetweenThousands(amount));
        _from = from;
        _to = to;
        _scale = scale;
        Motion.Restart();
    }

    /// <summary>
    /// At the end of the timeline the flight is 1, which makes the alpha 0, and the coin is back at
    /// scale 1.
    /// </summary>
    protected override void OnEnabled() => Motion.ShowEnd();

    private void ShowAt(float seconds)
    {
        // BackOut passes 1 before it settles, so the popup overshoots both its place and its size
        // for a moment.
        var spring = Ease.BackOut.At(MathF.Min(seconds / SpringSeconds, 1));
        // Stays 0 until 0.55 seconds. Halfway through the flight, at 0.75, it is only 0.5 cubed =
        // 0.125, so the popup leaves slowly.
        var flight = Ease.CubicIn.At(seconds.RemapClamped(FliesAt, Seconds, 0, 1));
        var hasScore = ScoreCoin.SceneObject.ActiveInHierarchy;
        // Must come before the flight below, which starts from the local position that this
        // assignment produces.
        RectTransform.AnchoredPosition = Vector2.Lerp(_from, _to, spring) + new Vector2(0, 36 * seconds);
        if (hasScore)
            Transform.LocalPosition = OnWayToCoin(Transform.LocalPosition, flight);
        Transform.LocalScale = new Vector3(_scale * float.Lerp(0.3f, 1, spring) * float.Lerp(1, 0.35f, flight));
        // The cube keeps a flying popup visible until late: at a flight of 0.5 its alpha is still
        // 0.875, against 0.5 for one that only fades.
        Group.Alpha = 1 - (hasScore ? flight * flight * flight : flight);
    }

    private Vector3 OnWayToCoin(Vector3 from, float flown)
    {
        // Converted in each step, since the coin has another parent and the curve is computed in
        // the space of the popup's own parent.
        var coin = Transform.Parent!.InverseTransformPoint(ScoreCoin.Position);
        var left = 1 - flown;
        // A cubic Bézier curve whose two middle points coincide, which merges their weights into 3
        // * left * flown. At 0.5 the weights are 0.125, 0.75 and 0.125.
        return left * left * left * from + 3 * left * flown * (coin + BendFromCoin) + flown * flown * flown * coin;
    }
}
