using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Ui;

namespace Slipline.Content.Screens;

public static partial class Parts
{
    /// <summary>
    /// A buy button: in the accent colour while the player can pay, else dark. A press then shakes it and shows how much is
    /// missing.
    /// </summary>
    public static Stack PriceButton(string key, out DoublePriceButton price)
    {
        var (can, cannot) = (new Prices(50, Theme.OnAccent), new Prices(40, Theme.Text));
        var affordable = PrimaryButton(key, null, can.Parts);
        var notAffordable = MakeButton<ExtendedButton>(
            ButtonColors.Secondary,
            104,
            36,
            [
                Column(
                        0,
                        Row(
                            Theme.Gap,
                            [
                                Caption(key, TypeStyle.Heading with { Size = 42, MinSize = 24, Color = Theme.QuietText }, startsLeft: true)
                                    .As(out var caption),
                                .. cannot.Parts,
                            ]
                        ),
                        Row(
                            Theme.Gap,
                            ProgressBar(out var saved, Theme.Coin, 8).Wide(110).Growing(),
                            Text(TypeStyle.Strong with { Size = 26, Color = Theme.Worse }).As(out var missing)
                        )
                    )
                    .Growing(),
            ]
        );
        var button = Column(0, affordable, notAffordable.Hidden()).Named("PriceButton");
        price = button.SceneObject.Add(
            new DoublePriceButton
            {
                AffordableButton = affordable,
                NotAffordableButton = notAffordable,
                FirstPrices = [can.First, cannot.First],
                SecondPrices = [can.Second, cannot.Second],
                Between = [can.Between.SceneObject, cannot.Between.SceneObject],
                Captions = key.Length > 0 ? [affordable.SceneObject.GetInChildren<Label>()!.SceneObject, caption.SceneObject] : [],
            }
        );
        button.SceneObject.Add(
            new MissingMoneyLabel
            {
                Button = price,
                Label = missing,
                Saved = saved,
            }
        );
        return button;
    }

    private sealed class Prices
    {
        public Prices(float size, Color color)
        {
            var (first, second) = (AnyPrice(size, color, out var firstView), AnyPrice(size, color, out var secondView));
            (First, Second) = (firstView, secondView);
            Between = Number(size * 0.8f, "+").Colored(color);
            Parts = [first, Between, second];
        }

        public PriceView First { get; }
        public PriceView Second { get; }
        public Label Between { get; }
        public UiComponent[] Parts { get; }
    }
}
