using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Content.Screens;

public static partial class Parts
{
    /// <summary>Turns a button into an offer of a pit stop. The button is dimmed while no pit stop is available.</summary>
    public static RewardedAdsButton OffersPitStop(this ExtendedButton button)
    {
        button.With(Box(Theme.Sheet.WithAlpha(0.62f)).Named("Not ready").Filling().Hidden().As(out var veil));
        return button.SceneObject.Add(new RewardedAdsButton { Button = button, NotReadyLook = veil.SceneObject });
    }
}
