/*
 * Tests the movement of particles: debris that falls, bounces and comes to rest, and smoke that
 * the wind carries. Each test puts a ParticleEmitter into the active scene, calls Burst, mostly
 * lets the host run some frames, and then examines the particles one by one. Throw does the first
 * two steps for debris above a given ground.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Tests.Drawing;

public class ParticleEmitterTests
{
    /// <summary>
    /// Both ends of Lifetime are 60, so that no shard expires during a test and the counts show
    /// only what Burst and MaxCount do.
    /// </summary>
    private static readonly ParticleLook Shards = new()
    {
        Burst = 8,
        Lifetime = (60, 60),
        Speed = (2, 4),
        Gravity = 10,
        Bounce = 0.3f,
        Tumble = 300,
    };

    private readonly GameHost _host = TestGame.Create();

    /// <summary>The ground rises by 0.2 m in each metre to the right.</summary>
    [Fact]
    public void Debris_comes_to_lie_on_a_slope()
    {
        // The plane through the origin with this normal holds the points where -0.2 x + y = 0, so
        // at x = 2 the ground is 0.4 high.
        var slope = Vector3.Normalize(new Vector3(-0.2f, 1, 0));
        var emitter = Throw(new Plane(slope, 0));
        _host.RunFrames(400);
        Assert.Equal(Shards.Burst, emitter.Count);
        foreach (var shard in emitter.Particles)
        {
            Assert.True(shard.Lies);
            Assert.Equal(shard.Position.X * 0.2f, shard.Position.Y, 0.02f);
        }
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(0.5f, true)]
    public void While_the_game_stands_still_debris_falls_only_if_the_scene_lets_it(float leastTimeScale, bool falls)
    {
        var emitter = Throw(new Plane(Vector3.UnitY, 0));
        // Five frames leave the shards still in the air when the clock stops. After that only a
        // particle time scale above 0 can bring them down.
        _host.RunFrames(5);
        _host.Clock.TimeScale = 0;
        _host.Drawing.MinParticleTimeScale = leastTimeScale;
        _host.RunFrames(400);
        foreach (var shard in emitter.Particles)
            Assert.Equal(falls, shard.Lies);
    }

    [Fact]
    public void Debris_thrown_at_a_wall_flies_back_from_it()
    {
        // A Spread of 180 sends shards to all sides, so without the wall some of the 40 would fly
        // towards -X. No frame is run, so Burst itself has to turn them round.
        var emitter = _host
            .Scenes.Active.Add(new SceneObject("debris"))
            .Add(new ParticleEmitter(Shards with { Burst = 40, Spread = 180 }) { Wall = Vector3.UnitX });
        emitter.Burst(1);
        foreach (var shard in emitter.Particles)
            Assert.True(shard.Velocity.X >= 0);
    }

    [Fact]
    public void Smoke_ends_up_drifting_with_the_wind()
    {
        var wind = new Vector3(2, 0, -1);
        var smoke = new ParticleLook
        {
            Burst = 8,
            Lifetime = (60, 60),
            Speed = (5, 5),
            Drag = 1,
            Wind = wind,
        };
        var emitter = _host.Scenes.Active.Add(new SceneObject("smoke")).Add(new ParticleEmitter(smoke));
        emitter.Burst(1);
        _host.RunFrames(600);
        // Drag draws the velocity towards that of the wind, not towards zero; smoke that merely
        // came to a halt would fail here.
        foreach (var puff in emitter.Particles)
            Assert.True(Vector3.Distance(wind, puff.Velocity) < 0.05f);
    }

    /// <summary>The glass of an earlier crash fills the emitter.</summary>
    [Fact]
    public void New_debris_takes_the_place_of_what_lies()
    {
        // The first burst of 8 uses up MaxCount, so there is no free place for the next one.
        var emitter = Throw(new Plane(Vector3.UnitY, 0), Shards with { MaxCount = Shards.Burst });
        _host.RunFrames(400);

        emitter.Burst(0.5f);

        Assert.Equal(Shards.Burst, emitter.Count);
        // Half a burst is 4 new shards. They replace 4 of those lying, so the count stays 8 and
        // just these 4 are still moving.
        Assert.Equal(Shards.Burst / 2, emitter.Particles.ToArray().Count(static shard => !shard.Lies));
    }

    /// <summary>
    /// Throws a full burst from a height of 2. The ground is set before the burst, so the shards
    /// know it from their first frame.
    /// </summary>
    private ParticleEmitter Throw(Plane ground, ParticleLook? look = null)
    {
        var emitter = _host
            .Scenes.Active.Add(new SceneObject("debris") { Transform = { Position = new(0, 2, 0) } })
            .Add(new ParticleEmitter(look ?? Shards) { Ground = ground });
        emitter.Burst(1);
        return emitter;
    }
}
