using Slipline.Content.Maps;
using Slipline.Engine.Injection;
using Slipline.Game.Ecs;
using Slipline.Game.Vehicle;
using Slipline.Game.World;

namespace Slipline.Tuning;

/// <summary>Simulates a highway without bends and barriers for a car on the plain, and updates the car as a race does.</summary>
internal sealed class StraightHighway(ICarController car) : Component, IFixedUpdate, IUpdate
{
    private static readonly RoadLinesInfoConfig Lanes = RoadLanes.Of(MapList.All[0].Plan.Road);

    private readonly GameEntity _entity = new Contexts().game.CreateEntity().AddSplineTravelDistanceInLoop(0);

    public static void Bind(Bindings bind)
    {
        var (map, lanes) = (new TestMap(), new RoadLinesInfoProvider());
        lanes.ActualizeData(Lanes, map);
        bind.Instance<IRaceMapSelector>(map);
        bind.Instance<IRoadLinesInfoProvider>(lanes);
    }

    public void FixedUpdate() => car.OnFixedUpdate(_entity);

    public void Update() => car.OnUpdate();

    protected override void OnWake() => car.DisableAutomaticUpdate();
}
