using Slipline.Engine.Assets;
using Slipline.Engine.Sound;
using Slipline.Game.Foundation;
using Slipline.Game.Presentation;

namespace Slipline.Content.Music;

/// <summary>The game's pieces of music, and the screens and races that play them.</summary>
public static class GameMusic
{
    public static readonly BakedMusic Evening = new("evening-run", EveningRun.Play);
    public static readonly BakedMusic Garage = new("garage-lights", static () => GarageLights.Play(withDrums: true));
    public static readonly BakedMusic GarageAtNight = new("garage-at-night", static () => GarageLights.Play(withDrums: false));
    public static readonly BakedMusic Lining = new("lining-up", LiningUp.Play);

    public static IEnumerable<BakedMusic> All => [Evening, Garage, GarageAtNight, Lining];

    public static void Register(AssetRegistry assets) =>
        assets.Register("background_music", static () => new Template<BackgroundMusic>("Music", Build));

    private static SceneObject Build()
    {
        var root = new SceneObject("Music");
        root.Add(new BackgroundMusic(Track(Garage, 0.75f), Track(GarageAtNight, 0.7f), Track(Lining, 0.75f), Track(Evening, 0.6f)));
        return root;

        BackgroundMusic.Music Track(BakedMusic piece, float volume)
        {
            var item = new SceneObject(piece.Name, root);
            item.Add(new AudioSource { Stream = piece.Open() });
            item.Add<FetchMusicAudioMixer>();
            return new BackgroundMusic.Music(item.Add<AudioSourceExtended>(), volume);
        }
    }
}
