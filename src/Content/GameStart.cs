using Slipline.Content.Screens;
using Slipline.Content.Texts;
using Slipline.Engine;
using Slipline.Engine.Cameras;
using Slipline.Engine.Injection;
using Slipline.Engine.Saving;
using Slipline.Engine.Sound;
using Slipline.Game.App;
using Slipline.Game.Foundation;
using Slipline.Game.Modes.TestPlay;
using Slipline.Game.Presentation;

namespace Slipline.Content;

/// <summary>Starts the whole game in an empty host.</summary>
public static class GameStart
{
    private const string EntryScene = "entry";
    private const string EyeScene = "eye";
    private const string PictureScene = "picture";

    /// <summary>Shows the splash at once, loads the game behind it, and ends in the garage.</summary>
    /// <param name="more">Bindings that replace the game's own.</param>
    /// <returns>The game's services, which are composed after the splash has been drawn.</returns>
    public static Lazy<Container> Begin(GameHost host, SaveFolder data, Action<Bindings>? more = null)
    {
        Prepare(host);
        SplashScreen.Show(host);
        var game = new Lazy<Container>(() => Compose(host, data, more));
        host.Scenes.Create(EntryScene).Add(new SceneObject("Entry point")).Add(new EntryPoint { SceneContext = () => game.Value });
        return game;
    }

    /// <summary>Starts on an empty road, without menu or traffic.</summary>
    public static Container Drive(GameHost host, SaveFolder data, string mapHash, int carHash)
    {
        Prepare(host);
        var game = Compose(host, data);
        var start = new SceneObject("Spawn point");
        game.Inject(start.Add(new TestPlaySpawnPoint { MapHash = mapHash, PlayerCar = carHash }));
        var scene = host.Scenes.Create(EntryScene);
        scene.Add(start);
        if (game.Resolve<DeveloperSettings>().Telemetry)
            scene.Add(TelemetryView.Template.Build());
        return game;
    }

    private static void Prepare(GameHost host)
    {
        GameContent.Register(host.Assets);
        host.Assets.NumberedScenes = [EntryScene];
        // The camera that the flights before a race, the marks of rivals and the lighthouse follow.
        var eye = host.Scenes.Create(EyeScene).Add(new SceneObject("Eye"));
        eye.Add<ViewCamera>();
        eye.Add<ActiveCamera>();
        var ears = new SceneObject("Ears", eye);
        ears.Add<AudioListener>();
        ears.Add<ActiveAudioListener>();
    }

    private static Container Compose(GameHost host, SaveFolder data, Action<Bindings>? more = null)
    {
        var game = GameComposition.Compose(
            host,
            data,
            bind =>
            {
                bind.Single<GameTexts>();
                more?.Invoke(bind);
            }
        );
        var picture = new SceneObject("Picture effects");
        game.Inject(picture.Add<BloomAdapter>());
        game.Inject(picture.Add<RadialBlurAdapter>());
        game.Inject(picture.Add<MotionBlurAdapter>());
        host.Scenes.Create(PictureScene).Add(picture);
        return game;
    }
}
