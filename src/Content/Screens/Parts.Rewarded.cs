using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Content.Screens;

public static partial class Parts
{
    /// <summary>Makes a button offer a pit stop. It is veiled while none can be taken.</summary>
    public static RewardedAdsButton OffersPitStop(this ExtendedButton button)
    {
        button.With(Box(Theme.Sheet.WithAlpha(0.62f)).Named("Not ready").Filling().Hidden().As(out var veil));
        return button.SceneObject.Add(new RewardedAdsButton { Button = button, NotReadyLook = veil.SceneObject });
    }
}
