using Slipline.Content.Cars;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>Cars that circle on the opposite carriageway. They are scenery without collision.</summary>
internal sealed class OncomingCars(RoadLayout road, OppositeCarriageway way, Material[] materials) : Component, IUpdate
{
    private const int Count = 45;

    /// <summary>m/s, the same in all lanes, so that the cars keep their distances.</summary>
    private const float Speed = 26;

    /// <summary>The largest random shift of a car, as a share of the distance between two cars.</summary>
    private const float Unevenness = 0.6f;

    private const float VisibleTo = 550;

    private static readonly uint[] Paints = [0xE8E8E4, 0xC83830, 0xB8BCC4, 0x2E3A4A, 0x4880C8, 0xE8E8E4, 0x98A4B0];
    private static readonly CarBlueprint[] Kinds = [FamilyCars.Saloon, FamilyCars.Estate, Van.Blueprint];

    private readonly Transform[] _cars = new Transform[Count];
    private readonly int[] _lanes = new int[Count];
    private readonly float[] _travelled = new float[Count];

    private float Length => way.To - way.From;

    public void Update() => Move(Host.Clock.DeltaTime);

    protected override void OnWake()
    {
        var cars = new SceneryCars(materials, areLampsOn: true);
        for (var i = 0; i < Count; i++)
        {
            var (car, look) = (new SceneObject("car", SceneObject), i % Paints.Length);
            cars.Add(car, Kinds[look % Kinds.Length], Paints[look], VisibleTo);
            _cars[i] = car.Transform;
            _lanes[i] = (int)(PositionRandom.Roll(i, 1) * OppositeCarriageway.LaneCount);
            _travelled[i] = (i + Unevenness * PositionRandom.Roll(i, 0)) / Count * Length;
        }
        Move(0);
    }

    private void Move(float seconds)
    {
        for (var i = 0; i < Count; i++)
        {
            _travelled[i] = (_travelled[i] + Speed * seconds) % Length;
            var at = way.To - _travelled[i];
            var position = way.InLane(road, at, _lanes[i]);
            _cars[i].SetPositionAndRotation(position, Angles.LookRotation(way.InLane(road, at - 2, _lanes[i]) - position));
        }
    }
}
