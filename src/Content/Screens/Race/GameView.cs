using Slipline.Game.Race;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens.Race;

/// <summary>What stands around the road in a race, besides the driver's own instruments.</summary>
internal static class GameView
{
    public static ScreenTemplate<GameScreen> Template => new("Game", static () =>
    {
        var root = Screen("Game");
        root.TakesFocus = false;
        return root.SceneObject.Add(new GameScreen());
    });
}
