using Slipline.Engine.Injection;
using Slipline.Game.Foundation;
using Slipline.Game.Presentation;

namespace Slipline.Content.Tests.Sounds;

public class SoundOfTheGameTests
{
    [Fact]
    public void Music_plays_through_its_bus_one_piece_at_a_time()
    {
        var host = TestGame.Create();
        var mixer = new GameMixer();
        GameContent.Register(host.Assets);
        var container = Container.Build(
            host,
            bind =>
            {
                bind.Single<ContainerSceneObjectInstantiator>();
                bind.Single<KeyedAssetProvider>();
                bind.Single<SessionOnlySaveLoad>();
                bind.Single<DebugGameLogger>();
                bind.Single<SoundService>(mixer.Mixer, mixer.Music, mixer.Sounds);
                bind.Single<BackgroundMusicService>();
            }
        );
        var music = container.Resolve<IBackgroundMusicService>();
        host.Run(music.LoadIfNotLoadedAsync());
        music.PlayDynamicMusic();
        host.RunFrames(2);
        Assert.Same(mixer.Music, Assert.Single(host.Sound.Voices).Bus);

        music.StopDynamicMusic(0.1f);
        music.PlayRaceMusic(0.1f);
        host.RunFrames(10);
        Assert.Single(host.Sound.Voices);
    }
}
