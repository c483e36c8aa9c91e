/*
 * Pins down the rules of the entity store: component access, error texts, groups, indices,
 * reactive systems and pooling. Each test works on its own set of contexts. Changes to an entity's
 * components feed the groups and indices, and reactive systems collect changed entities from a
 * group until they next execute. The last test checks that such changes allocate no memory once
 * the entities exist.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Tests.Ecs;

public class EntityTests
{
    private readonly Contexts _contexts = new();

    [Fact]
    public void Components_are_added_replaced_and_removed()
    {
        // Replace also works when the component is missing, in which case it adds it.
        var car = _contexts.game.CreateEntity().AddSpeed(3).ReplaceMaxSpeed(50);
        car.isPlayer = true;
        // Setting a flag twice is allowed, whereas adding a value component twice throws.
        car.isPlayer = true;
        Assert.True(car.hasSpeed && car.isPlayer && car.Speed == 3 && car.MaxSpeed == 50);

        car.ReplaceSpeed(4).RemoveMaxSpeed();
        car.isPlayer = false;
        Assert.True(car.Speed == 4 && !car.hasMaxSpeed && !car.isPlayer);
    }

    [Fact]
    public void Misuse_names_the_entity_and_the_component()
    {
        var car = _contexts.game.CreateEntity().AddId(7).AddSpeed(3);
        car.isPlayer = true;
        var twin = _contexts.game.CreateEntity();
        var gone = _contexts.game.CreateEntity();
        gone.Destroy();

        // Each message must name the car. In the last case the twin makes the mistake, yet the
        // text names the car, because it already owns Id 7.
        foreach (
            var (misuse, component) in new (Action, string)[]
            {
                (() => car.AddSpeed(1), "Speed"),
                (() => car.RemoveHp(), "Hp"),
                (() => _ = car.Hp, "Hp"),
                (() => twin.AddId(7), "Id 7"),
            }
        )
        {
            var message = Assert.Throws<InvalidOperationException>(misuse).Message;
            Assert.Contains("PlayerCar Id:7", message);
            Assert.Contains(component, message);
        }
        // The refused id must not stick to the twin.
        Assert.False(twin.hasId);
        Assert.Contains("Speed", Assert.Throws<InvalidOperationException>(() => gone.AddSpeed(1)).Message);
    }

    [Fact]
    public void Groups_follow_every_change_and_may_change_while_walked()
    {
        var moving = _contexts.game.GetGroup(GameMatcher.AllOf(GameMatcher.Speed, GameMatcher.Id).NoneOf(GameMatcher.Destructed));
        for (var i = 0; i < 5; i++)
            _contexts.game.CreateEntity().AddId(i).AddSpeed(i);
        // Equal conditions give the same group object, whatever order the components are listed
        // in.
        Assert.Same(moving, _contexts.game.GetGroup(GameMatcher.AllOf(GameMatcher.Id, GameMatcher.Speed).NoneOf(GameMatcher.Destructed)));

        var seen = new List<int>();
        foreach (var car in moving)
        {
            seen.Add(car.Id);
            // Entity 0 has to be walked before 3 for the expected result: it destroys 3 before the
            // walk gets there. The walked entities other than 4 then drop out through the
            // Destructed flag, which leaves 4 and the new 9.
            if (car.Id == 0)
            {
                // The pooled object is reused for the new entity, which this enumeration must skip.
                _contexts.game.GetEntityWithId(3)!.Destroy();
                _contexts.game.CreateEntity().AddId(9).AddSpeed(9);
            }
            if (car.Id != 4)
                car.isDestructed = true;
        }
        Assert.Equal([0, 1, 2, 4], seen.Order());
        Assert.Equal([4, 9], moving.Select(static car => car.Id).Order());
    }

    [Fact]
    public void Indices_follow_replaced_removed_and_ended_values()
    {
        var game = _contexts.game;
        var car = game.CreateEntity().AddId(1);
        var driver = game.CreateEntity().AddId(2).AddParentEntityId(1);
        Assert.Same(driver, Assert.Single(game.GetEntitiesWithParentEntityId(1)));
        Assert.Empty(game.GetEntitiesWithParentEntityId(5));

        driver.ReplaceParentEntityId(5);
        // Only the car's own index entry moves from 1 to 3; the driver's parent id is a plain
        // value and does not follow.
        car.ReplaceId(3);
        Assert.Empty(game.GetEntitiesWithParentEntityId(1));
        Assert.Same(car, game.GetEntityWithId(3));
        Assert.Null(game.GetEntityWithId(1));

        // Destroying an entity must clear its index entries just as removing the component does.
        car.Destroy();
        driver.Destroy();
        Assert.Null(game.GetEntityWithId(3));
        Assert.Empty(game.GetEntitiesWithParentEntityId(5));
    }

    private sealed class Repaint(GameContext game) : ReactiveSystem<GameEntity>(game.GetGroup(GameMatcher.Hp))
    {
        public List<float> Seen { get; } = [];

        /// <summary>
        /// Drops entities that lost their Hp between the change and Execute, since reading Hp from
        /// them would throw.
        /// </summary>
        protected override bool Filter(GameEntity entity) => entity.hasHp;

        protected override void Execute(List<GameEntity> entities) => Seen.AddRange(entities.Select(static entity => entity.Hp));
    }

    [Fact]
    public void Reactive_systems_get_each_changed_entity_once_and_only_while_switched_on()
    {
        var system = new Repaint(_contexts.game);
        var car = _contexts.game.CreateEntity().AddHp(100);
        // Three changes before one Execute give a single entry with the latest value, 90. The
        // destroyed entity is left out, and the second Execute finds nothing new.
        car.ReplaceHp(90).ReplaceHp(90);
        _contexts.game.CreateEntity().AddHp(5).Destroy();
        system.Execute();
        system.Execute();
        Assert.Equal([90], system.Seen);

        system.Deactivate();
        // A change made while the system is switched off is lost, not kept for later.
        car.ReplaceHp(80);
        system.Activate();
        system.Execute();
        Assert.Equal([90], system.Seen);
        // One owner left means the system has released its hold on the car.
        Assert.Equal(1, car.OwnerCount);
    }

    /// <summary>
    /// Components are added as speed, id, player in every case. Player is still listed before
    /// Speed, so the text does not follow the order of adding, and a player is named PlayerCar with
    /// or without an id.
    /// </summary>
    [Theory]
    [InlineData("No components")]
    [InlineData("Speed(Speed)(*1)", "speed")]
    [InlineData("PlayerCar Id:7(Id, Player)(*1)", "player", "id")]
    [InlineData("PlayerCar (Player, Speed)(*1)", "speed", "player")]
    public void The_text_of_an_entity_has_its_name_and_components(string text, params string[] parts)
    {
        var entity = _contexts.game.CreateEntity();
        Assert.Equal("No components", entity.ToString());
        if (parts.Contains("speed"))
            entity.AddSpeed(1);
        if (parts.Contains("id"))
            entity.AddId(7);
        if (parts.Contains("player"))
            entity.isPlayer = true;
        Assert.Equal(text, entity.ToString());
    }

    [Fact]
    public void The_race_is_named_before_how_it_ended()
    {
        var race = _contexts.gameLifecycle.CreateEntity();
        race.isGameFinished = race.isGameWin = race.isGameMode = true;
        Assert.StartsWith("Game Mode(", race.ToString());
    }

    [Fact]
    public void Steady_play_allocates_nothing()
    {
        var cars = _contexts.game.GetGroup(GameMatcher.AllOf(GameMatcher.Speed, GameMatcher.Id));
        for (var i = 0; i < 50; i++)
            _contexts.game.CreateEntity().AddId(i).AddSpeed(i);

        // Keeps Speed and Id on each car, so the group stays the same while it is walked.
        // Replacing an id with itself must pass the duplicate check, and 1000 lies outside the
        // used ids 0 to 49.
        void Play()
        {
            foreach (var car in cars)
            {
                car.ReplaceSpeed(car.Speed + 1).AddHp(3).RemoveHp().ReplaceId(car.Id);
                car.isPlayer = !car.isPlayer;
            }
            var contact = _contexts.game.CreateEntity().AddId(1000).AddReceiverId(3);
            contact.Destroy();
        }

        // The cars are created before measuring, so only changes to them and the reuse of the
        // contact entity are counted.
        Assert.Equal(
            0,
            Allocations.Of(() =>
            {
                for (var i = 0; i < 20; i++)
                    Play();
            })
        );
    }
}
