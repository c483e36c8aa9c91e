/*
 * Runs race features inside a test host to check how entities get views, hear collisions, fail and
 * are cleaned up. A test creates entities that ask for a view, starts a pair of update and fixed
 * update features, and then advances frames so the systems serve the requests. Smaller tests at
 * the end cover the make-up of each mode, snapping to the ground and the registrars that copy
 * parts of a view onto its entity.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Entities;
using Slipline.Engine.Physics;
using Slipline.Game.Events.Drift;
using Slipline.Game.Events.TrafficWeave;
using Slipline.Game.Modes.Battle;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Modes.TestPlay;
using Slipline.Game.Race;

namespace Slipline.Game.Tests.Ecs;

public class RaceTests
{
    private readonly TestRace _race = new();

    /// <summary>
    /// The root carries body, collider and view, while the transform registered for the entity
    /// belongs to a child one unit higher. An entity's position therefore differs from its view's,
    /// which shows which transform was read. Gravity is off so boxes stay where tests put them.
    /// </summary>
    private static readonly Template<EntityView> Box = new(
        "box",
        static () =>
        {
            var box = new SceneObject("box");
            box.Add(new RigidBody { UseGravity = false });
            box.Add(new BoxCollider());
            box.Add<EntityView>();
            box.Add<RigidbodyRegistrar>();
            new SceneObject("place", box) { Transform = { LocalPosition = Vector3.UnitY } }.Add<TransformRegistrar>();
            return box;
        }
    );

    /// <summary>
    /// Asks for position and forward to be read from the view's transform, which the position
    /// checks need.
    /// </summary>
    private GameEntity Create(int id) => CreateEntity.Empty().AddId(id).ReadPositionFromTransform().ReadForwardFromTransform();

    [Fact]
    public void An_entity_gets_the_view_it_asked_for_and_gives_it_back()
    {
        _race.Container.Resolve<IEntityViewPools>().CreatePool("boxes", Box);
        // Centred at -0.5 and one unit thick, so the road's top face lies at height 0.
        _race
            .Host.Scenes.Active.Add(
                new SceneObject("road") { Layer = Layers.Ground, Transform = { LocalPosition = new Vector3(0, -0.5f, 0) } }
            )
            .Add(new BoxCollider { Size = new Vector3(100, 1, 100) });
        _race.Host.Frame(0.02f);
        _race.Start<FreeRideUpdate_Feature, FreeRideFixedUpdate_Feature>();

        // The spawn height of 40 must give way to the ground at 0.
        var car = Create(1).ScheduleSpawnViewFromPoolSnappedToGround("boxes", new Vector3(3, 40, 0), Quaternion.Identity);
        // Naming the car as parent is what later ends the driver along with it.
        var driver = CreateEntity.Empty().AddId(2).AddParentEntityId(1).ScheduleSpawnViewFromPool("boxes");
        _race.Host.Frame(0.001f);
        var view = car.View;
        // The view stands at 0 and the registered child at 1, so the two heights add up to 1.
        Assert.Equal(1, view.Transform.Position.Y + car.WorldPosition.Y, 0.01f);
        // By the end of the spawning frame the spawn position and the one-frame callbacks are
        // gone. The previous position is still missing, because no earlier frame had a position to
        // copy.
        Assert.True(
            car
                is {
                    hasPreviousWorldPosition: false,
                    hasViewSpawnPosition: false,
                    isEntityCreatedCallback: false,
                    isViewSpawnedCallback: false
                }
        );
        _race.Host.Frame(0.001f);
        Assert.True(car.hasPreviousWorldPosition && car.hasForwardPreviousFrame);

        // Flagging only the car must also end the driver, free the view, break its link to the
        // entity and take its collider out of the registry.
        car.isDestructed = true;
        _race.Host.Frame(0.001f);
        Assert.True(!car.IsAlive && !driver.IsAlive && !view.IsLive && view.Entity == null);
        Assert.Null(_race.Container.Resolve<IColliderRegistry>().Find(view.Get<BoxCollider>()!));

        var next = Create(3).ScheduleSpawnViewFromPool("boxes");
        _race.Host.Frame(0.001f);
        // The same object comes back, which shows that the view went to the pool and was not
        // destroyed.
        Assert.Same(view, next.View);
    }

    [Theory]
    [InlineData(0.05f, true)]
    [InlineData(3, false)]
    public void A_plain_body_can_tell_whether_it_stands_on_the_ground(float height, bool isGrounded)
    {
        _race
            .Host.Scenes.Active.Add(
                new SceneObject("road") { Layer = Layers.Ground, Transform = { LocalPosition = new Vector3(0, -0.5f, 0) } }
            )
            .Add(new BoxCollider { Size = new Vector3(100, 1, 100) });
        _race.Start<FreeRideUpdate_Feature, FreeRideFixedUpdate_Feature>();
        var item = Create(1).ScheduleSpawnView(Box, new Vector3(0, height, 0), Quaternion.Identity);
        // Starts from the opposite of the expected status, so the test passes only if the check
        // really changes it.
        item.StartCheckRigidbodyGrounded(isGrounded ? GroundedStatus.NotGrounded : GroundedStatus.Grounded);
        _race.Host.RunFrames(3);
        Assert.Equal(isGrounded, item.isGrounded);
        Assert.False(item.TryDeactivateSceneObject().View.SceneObject.ActiveSelf);
        Assert.True(item.TryActivateSceneObject().View.SceneObject.ActiveSelf);
    }

    /// <summary>
    /// Writes each contact down as text, such as "2 enter 1" or "1 enter wall player". A contact
    /// without OtherId was made with an object that has no entity.
    /// </summary>
    private sealed class HearContacts(GameContext game) : IExecuteSystem
    {
        private readonly Group<GameEntity> _contacts = game.GetGroup(GameMatcher.CollisionCallback);
        /// <summary>
        /// The system factory creates this system, so a test cannot hand it a list. An AsyncLocal
        /// lets both share one without mixing up tests that run in parallel.
        /// </summary>
        public static readonly AsyncLocal<List<string>> Heard = new();

        public void Execute()
        {
            foreach (var contact in _contacts)
            {
                var kind =
                    contact.isCollisionEnterCallback ? "enter"
                    : contact.isCollisionExitCallback ? "exit"
                    : "stay";
                Heard.Value!.Add(
                    $"{contact.ReceiverId} {kind} {(contact.hasOtherId ? contact.OtherId : "wall")}{(contact.isPlayerCollisionCallback ? " player" : "")}"
                );
            }
        }
    }

    private sealed class StepWithEars : Feature
    {
        /// <summary>
        /// The order matters: contacts whose receiver is gone are dropped first, the rest are
        /// heard, and the cleanup then removes them. With the cleanup ahead of the listener nothing
        /// would be heard, and without it the same contact would be heard again in the next step.
        /// </summary>
        public StepWithEars(ISystemFactory systems)
            : base(systems)
        {
            Add<DestroyCollisionCallbacksWithMissingReceiversFeature>();
            Add<HearContacts>();
            Add<CleanupCollisionCallbacksFeature>();
        }
    }

    [Fact]
    public void Contacts_reach_the_next_step_once_and_name_both_sides()
    {
        // Has to be set before any frame runs, since the listener adds to this list.
        var heard = HearContacts.Heard.Value = [];
        _race.Start<FreeRideUpdate_Feature, StepWithEars>();
        // Stands just behind the player, so the push from the other box drives the player into it.
        _race
            .Host.Scenes.Active.Add(new SceneObject("wall") { Transform = { LocalPosition = new Vector3(0, 0, -1.2f) } })
            .Add(new BoxCollider());

        // The callback marks the player's own contacts, hence the "player" ending in the lines for
        // receiver 1 alone. The player registers only Enter, the other box Enter and Exit, with no
        // callback.
        var player = Create(1)
            .RegisterCollisionCallbacks(static contact => contact.isPlayerCollisionCallback = true, RegisterCollisionType.Enter)
            .ScheduleSpawnView(Box, Vector3.Zero, Quaternion.Identity);
        var other = Create(2)
            .RegisterCollisionCallbacks(null, RegisterCollisionType.Enter, RegisterCollisionType.Exit)
            .ScheduleSpawnView(Box, new Vector3(0, 0, 3), Quaternion.Identity);
        // Lets the views spawn, because the rigid body used next comes from the view.
        _race.Host.Frame(0.02f);

        other.Rigidbody.Velocity = new Vector3(0, 0, -10);
        _race.Host.RunFrames(60);
        // Sixty frames of touching must still give one line for each enter.
        Assert.Single(heard, "1 enter 2 player");
        Assert.Single(heard, "2 enter 1");
        Assert.Single(heard, "1 enter wall player");
        Assert.Empty(_race.Contexts.game.GetGroup(GameMatcher.CollisionCallback));

        // Destroying an object between two steps also ends its contacts.
        heard.Clear();
        // Puts the box into the player, so a contact between them is due in the very step in which
        // the player ends.
        other.Rigidbody.Teleport(player.Rigidbody.Position + new Vector3(0, 0.9f, 0), Quaternion.Identity);
        player.isDestructed = true;
        _race.Host.RunFrames(5);
        // The space after 1 matches only lines in which the player receives. A line such as "2
        // exit 1" ends in 1 and is allowed.
        Assert.DoesNotContain(heard, static contact => contact.Contains("1 "));
    }

    [Fact]
    public void A_broken_view_request_ends_its_entity_and_the_race_goes_on()
    {
        var reports = new List<string>();
        // With a Report handler set, failures are collected here; without one, the frame itself
        // would throw.
        _race.Host.Report = (where, failure) => reports.Add($"{where}: {failure.Message}");
        _race.Start<BattleGameUpdate_Feature, BattleGameFixedUpdate_Feature>();
        var broken = Create(1).ScheduleSpawnViewFromPool("nobody's");
        var sound = Create(2).ScheduleSpawnView(Box);
        _race.Host.RunFrames(3);
        // One report over three frames shows that the request is not tried again. The broken
        // entity is destroyed, while the one created after it still gets its view.
        Assert.Contains("Id:1", Assert.Single(reports));
        Assert.EndsWith("Not found ECS EntityView pool with key nobody's", reports[0]);
        Assert.True(!broken.IsAlive && sound.hasView);
    }

    private sealed class Failing : IExecuteSystem
    {
        public void Execute() => throw new InvalidOperationException("out of fuel");
    }

    /// <summary>
    /// The failing system stands first, so the view binding behind it shows whether the rest of the
    /// frame still runs.
    /// </summary>
    private sealed class FrameWithFailure : Feature
    {
        public FrameWithFailure(ISystemFactory systems)
            : base(systems)
        {
            Add<Failing>();
            Add<BindEntityViewFeature>();
        }
    }

    [Fact]
    public void A_failing_system_is_reported_once_and_fails_a_test()
    {
        _race.Start<FrameWithFailure, BattleGameFixedUpdate_Feature>();
        // No Report handler is set on this race, so the failure comes out of the frame and would
        // fail a test that did not expect it.
        Assert.Contains("Failing: out of fuel", Assert.ThrowsAny<Exception>(() => _race.Host.Frame(0.02f)).ToString());

        // The second race has a handler. Three frames give a single report, and the car gets its
        // view in spite of the failure.
        var race = new TestRace();
        var reports = new List<string>();
        race.Host.Report = (where, failure) => reports.Add($"{where}: {failure.Message}");
        race.Start<FrameWithFailure, BattleGameFixedUpdate_Feature>();
        var car = CreateEntity.Empty().AddId(1).ScheduleSpawnView(Box);
        race.Host.RunFrames(3);
        Assert.Equal(["Failing: out of fuel"], reports);
        Assert.True(car.hasView);
    }

    [Fact]
    public void A_race_leaves_no_entities_and_views_behind()
    {
        _race.Container.Resolve<IEntityViewPools>().CreatePool("boxes", Box);
        var loop = _race.Start<FreeRideUpdate_Feature, FreeRideFixedUpdate_Feature>();
        // The second round reuses ids 1 and 2, which would be refused as duplicates if the first
        // had left its entities behind. It also proves that the loop can be started again.
        for (var round = 0; round < 2; round++)
        {
            var view = Create(1).ScheduleSpawnView(Box);
            Create(2).ScheduleSpawnViewFromPool("boxes");
            // One entity goes into each further context, so the sum below covers all five.
            CreateEntity.EmptyMeta().isCountdown = true;
            CreateEntity.EmptyGameLifecycle().isGameMode = true;
            CreateEntity.EmptyInput().isMobileInput = true;
            CreateEntity.EmptyAnalytics().AddCollisionsCount(0);
            _race.Host.RunFrames(2);
            var shown = view.View;

            loop.TearDownAndDeactivate();
            Assert.Equal(
                0,
                _race.Contexts.game.Entities.Count
                    + _race.Contexts.meta.Entities.Count
                    + _race.Contexts.gameLifecycle.Entities.Count
                    + _race.Contexts.input.Entities.Count
                    + _race.Contexts.analytics.Entities.Count
            );
            Assert.Empty(_race.Container.Resolve<IEntityViewPools>().FindPool("boxes").ElementsOutOfPool);
            // The view that did not come from a pool is gone after one more frame, while the
            // pooled one has to be back right after the teardown.
            _race.Host.Frame(0.02f);
            Assert.True(shown.IsGone());

            // The loop must be activated before it is run again.
            loop.Activate();
            loop.RunLoopAsyncAndForget();
        }
    }

    /// <summary>
    /// Counts only the direct members of each feature tree. Adding or removing a member in a mode
    /// means changing its number here.
    /// </summary>
    [Fact]
    public void Every_mode_has_its_system_groups()
    {
        var systems = _race.Container.Resolve<ISystemFactory>();
        foreach (
            var (tree, count) in new (Type, int)[]
            {
                (typeof(BattleGameUpdate_Feature), 39),
                (typeof(BattleGameFixedUpdate_Feature), 14),
                (typeof(EliminationRaceModeUpdate_Feature), 39),
                (typeof(EliminationRaceModeFixedUpdate_Feature), 14),
                (typeof(FreeRideUpdate_Feature), 39),
                (typeof(FreeRideFixedUpdate_Feature), 15),
                (typeof(TrafficWeaveFeature), 39),
                (typeof(TrafficWeaveFeature_FixedUpdate), 15),
                (typeof(DriftEventFeature), 37),
                (typeof(DriftEventFeature_FixedUpdate), 15),
                (typeof(TestPlayUpdate_Feature), 38),
                (typeof(TestPlayFixedUpdate_Feature), 14),
            }
        )
        {
            var feature = (Feature)systems.Create(tree);
            Assert.True(feature.Systems.Count == count, $"{tree.Name} has {feature.Systems.Count} members, not {count}.");
        }
    }

    [Fact]
    public void Points_and_objects_are_put_on_the_ground()
    {
        var slope = Angles.FromEuler(0, 0, 30);
        // The box centre lies half its height below the pivot, so the top face passes through the
        // origin however the road is tilted.
        _race
            .Host.Scenes.Active.Add(new SceneObject("road") { Layer = Layers.Ground, Transform = { LocalRotation = slope } })
            .Add(new BoxCollider { Center = new Vector3(0, -0.5f, 0), Size = new Vector3(100, 1, 100) });
        _race.Host.Frame(0.02f);
        var physics = _race.Host.Physics;

        // The point starts seven units below the road, so snapping must also work upwards.
        Assert.True(Vector3.Distance(Vector3.Zero, physics.SnapToGround(new Vector3(0, -7, 0))) < 0.01f);
        // The road reaches only 50 units from its centre, so nothing lies under x = 500 and the
        // point comes back unchanged.
        Assert.Equal(new Vector3(500, 3, 0), physics.SnapToGround(new Vector3(500, 3, 0)));
        // Whatever the yaw of 40 degrees, the snapped rotation's up vector must match the slope's.
        var up = Vector3.Transform(Vector3.UnitY, physics.SnapToGroundRotation(Vector3.Zero, Angles.FromEuler(0, 40, 0)));
        Assert.True(Vector3.Distance(Vector3.Transform(Vector3.UnitY, slope), up) < 0.01f);
    }

    [Fact]
    public void Registrars_put_a_views_parts_on_its_entity_and_take_them_off_again()
    {
        var box = new SceneObject("box");
        // The collider sits on a child, so the registrar has to look below its own object.
        _ = new SceneObject("shape", box).Add(new BoxCollider { Size = new Vector3(2, 1, 4) });
        var capsule = new SceneObject("capsule");
        capsule.Add(new CapsuleCollider { Radius = 0.5f, Height = 3 });
        var picture = new SceneObject("picture");
        var renderer = picture.Add(new MeshRenderer { Materials = [] });

        Assert.Equal(new Vector3(2, 1, 4), SizeOf(box.Add(new Size3DFromBoxColliderRegistrar())));
        // For radius 0.5 and height 3 the result fits a width of 2 * 0.5, a height of 0.5 and a
        // length of 3 + 2 * 0.5.
        Assert.Equal(new Vector3(1, 0.5f, 4), SizeOf(capsule.Add(new Size3DWithCapsuleColliderRegistrar())));
        var entity = CreateEntity.Empty();
        var registrar = picture.Add(new SpriteRendererRegistrar());
        registrar.RegisterComponents(entity);
        Assert.Same(renderer, entity.SpriteRenderer);
        registrar.UnregisterComponents(entity);
        Assert.False(entity.hasSpriteRenderer);

        // Uses a fresh entity for each registrar and reads the size before unregistering, because
        // that must take the component off again.
        static Vector3 SizeOf(SizeRegistrar registrar)
        {
            var entity = CreateEntity.Empty();
            registrar.RegisterComponents(entity);
            var size = entity.Size3D;
            registrar.UnregisterComponents(entity);
            Assert.False(entity.hasSize3D);
            return size;
        }
    }
}
