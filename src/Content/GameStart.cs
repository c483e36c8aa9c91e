using Slipline.Content.Screens;
using Slipline.Content.Texts;
using Slipline.Engine;
using Slipline.Engine.Cameras;
using Slipline.Engine.Saving;
using Slipline.Game.App;
using Slipline.Game.App.Loading;
using Slipline.Game.Foundation;

namespace Slipline.Content;

/// <summary>Starts the whole game in an empty host: the splash at once, then everything else behind it.</summary>
public static class GameStart
{
    private const string EntryScene = "entry", EyeScene = "eye";

    public static void Begin(GameHost host, SaveFolder data)
    {
        GameContent.Register(host.Assets);
        host.Assets.NumberedScenes = [EntryScene];
        SplashScreen.Show(host);
        // For all that follows the player's eye: the flight before a race, arrows to rivals, the lighthouse.
        var eye = host.Scenes.Create(EyeScene).Add(new SceneObject("Eye"));
        eye.Add<ViewCamera>();
        eye.Add<ActiveCamera>();
        host.Scenes.Create(EntryScene).Add(new SceneObject("Entry point")).Add(new EntryPoint
        {
            SceneContext = () => GameComposition.Compose(host, data, static bind => bind.Single<GameTexts>()),
        });
    }
}
