using Slipline.Content.Screens;
using Slipline.Content.Texts;
using Slipline.Engine;
using Slipline.Engine.Saving;
using Slipline.Game.App;
using Slipline.Game.App.Loading;

namespace Slipline.Content;

/// <summary>Starts the whole game in an empty host: the splash at once, then everything else behind it.</summary>
public static class GameStart
{
    private const string EntryScene = "entry";

    public static void Begin(GameHost host, SaveFolder data)
    {
        GameContent.Register(host.Assets);
        host.Assets.NumberedScenes = [EntryScene];
        SplashScreen.Show(host);
        host.Scenes.Create(EntryScene).Add(new SceneObject("Entry point")).Add(new EntryPoint
        {
            SceneContext = () => GameComposition.Compose(host, data, static bind => bind.Single<GameTexts>()),
        });
    }
}
