using Slipline.Engine.Entities;
using Slipline.Game.Ecs;
using Slipline.Game.Modes.Battle;

namespace Slipline.Bench;

/// <summary>Enumerating a group may take three times as long as an array of plain objects. Changes allocate nothing.</summary>
[MemoryDiagnoser]
public class Entities
{
    private const int Count = 1000;

    private sealed class Car
    {
        public float Speed,
            MaxSpeed;
    }

    private readonly Car[] _plain = [.. Enumerable.Range(0, Count).Select(static i => new Car { Speed = i, MaxSpeed = 2 * i })];
    private readonly Group<GameEntity> _group;

    public Entities()
    {
        var game = new GameContext();
        _group = game.GetGroup(GameMatcher.AllOf(GameMatcher.Speed, GameMatcher.MaxSpeed));
        for (var i = 0; i < Count; i++)
            game.CreateEntity().AddSpeed(i).AddMaxSpeed(2 * i);
    }

    /// <summary>Written by both enumerations, as systems write their results.</summary>
    private float _reserve;

    [Benchmark(Baseline = true)]
    public void WalkObjects()
    {
        foreach (var car in _plain)
            _reserve = car.MaxSpeed - car.Speed;
    }

    [Benchmark]
    public void WalkEntities()
    {
        foreach (var car in _group)
            _reserve = car.MaxSpeed - car.Speed;
    }

    [Benchmark]
    public void ChangeEntities()
    {
        foreach (var car in _group)
            car.ReplaceSpeed(car.Speed).AddHp(1).RemoveHp();
    }
}

/// <summary>A frame and a physics step of an empty race, which may take 20 µs each.</summary>
[MemoryDiagnoser]
public class EmptyRace
{
    private readonly Feature _frame;
    private readonly Feature _step;

    public EmptyRace()
    {
        var systems = new TestRace().Container.Resolve<ISystemFactory>();
        (_frame, _step) = (systems.Create<BattleGameUpdate_Feature>(), systems.Create<BattleGameFixedUpdate_Feature>());
    }

    [Benchmark]
    public void Frame()
    {
        _frame.Execute();
        _frame.Cleanup();
    }

    [Benchmark]
    public void PhysicsStep()
    {
        _step.Execute();
        _step.Cleanup();
    }
}
