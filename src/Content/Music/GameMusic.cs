using Slipline.Engine.Assets;
using Slipline.Engine.Sound;
using Slipline.Game.Foundation;
using Slipline.Game.Presentation;

namespace Slipline.Content.Music;

/// <summary>The game's pieces of music, and the screens and races that play them.</summary>
public static class GameMusic
{
    public static readonly BakedMusic Evening = new("evening-run", EveningRun.Play, EveningRun.Entries);
    public static readonly BakedMusic Garage = new("garage-lights", GarageLights.Play, GarageLights.Entries);
    public static readonly BakedMusic Lining = new("lining-up", LiningUp.Play);

    public static IEnumerable<BakedMusic> All => [Evening, Garage, Lining];

    public static void Register(AssetRegistry assets) =>
        assets.Register("background_music", static () => new Template<BackgroundMusic>("Music", Build));

    private static SceneObject Build()
    {
        var root = new SceneObject("Music");
        var garage = Source(Garage);
        root.Add(
            new BackgroundMusic(new(garage, 0.66f), calmMusic: new(garage, 0.4f), new(Source(Lining), 0.66f), new(Source(Evening), 0.7f))
        );
        return root;

        AudioSourceExtended Source(BakedMusic piece)
        {
            var item = new SceneObject(piece.Name, root);
            item.Add(new AudioSource { Stream = piece.Open() });
            item.Add<FetchMusicAudioMixer>();
            return item.Add<AudioSourceExtended>();
        }
    }
}
