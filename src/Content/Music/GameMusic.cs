/*
 * Holds the baked pieces of music and builds the scene object that plays them. Register hands
 * Build to the asset registry under the name "background_music"; Build opens a stream for each
 * piece, gives each its own audio source and passes these to BackgroundMusic.
 */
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
    /// <summary>
    /// Without entries, this piece starts from its beginning each time.
    /// </summary>
    public static readonly BakedMusic Lining = new("lining-up", LiningUp.Play);

    public static IEnumerable<BakedMusic> All => [Evening, Garage, Lining];

    public static void Register(AssetRegistry assets) =>
        assets.Register("background_music", static () => new Template<BackgroundMusic>("Music", Build));

    private static SceneObject Build()
    {
        var root = new SceneObject("Music");
        // A session begins in the garage, and most often goes on with a race.
        var lining = Lining.Open();
        // Next can only be set when a stream is opened, so the chain is built from its end:
        // garage, then evening, then lining. The sources below must get these same streams, or the
        // decoding done ahead would be lost.
        var evening = Evening.Open(next: lining);
        var garage = Source(Garage, Garage.Open(next: evening));
        // The garage source serves twice, at 0.66 and, as calm music, at 0.4.
        root.Add(
            new BackgroundMusic(
                new(garage, 0.66f),
                calmMusic: new(garage, 0.4f),
                new(Source(Lining, lining), 0.66f),
                new(Source(Evening, evening), 0.64f)
            )
        );
        return root;

        AudioSourceExtended Source(BakedMusic piece, MusicStream stream)
        {
            var item = new SceneObject(piece.Name, root);
            item.Add(new AudioSource { Stream = stream });
            item.Add<FetchMusicAudioMixer>();
            return item.Add<AudioSourceExtended>();
        }
    }
}
