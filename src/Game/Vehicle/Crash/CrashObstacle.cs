using Slipline.Engine.Physics;
using Slipline.Game.World;

namespace Slipline.Game.Vehicle;

/// <summary>The vehicle that the player's car has hit, and the way past it.</summary>
internal sealed class CrashObstacle(RigidBody body)
{
    /// <summary>Metres that the car needs between its middle and the vehicle's side.</summary>
    private const float RoomToPass = 1.4f;

    /// <summary>Metres from the middle of the car to its nose.</summary>
    private const float Nose = 2.2f;

    private readonly Vector3 _size = body.SceneObject.Get<ISizable3D>()?.Size ?? default;

    public RigidBody Body => body;

    /// <param name="car">The position of the player's car.</param>
    public bool IsPassed(Vector3 car, Vector3 course) => body.IsGone() || Vector3.Dot(body.Position - car, course) < -_size.Z / 2;

    /// <param name="car">The position of the player's car.</param>
    /// <param name="room">How far the car can move to the right of its course, in metres.</param>
    /// <param name="wanted">Metres to the right that the car would move without this vehicle.</param>
    /// <returns>Metres to the right, and the metres of road on which the car has to get there.</returns>
    public (float Aside, float Ahead) WayPast(Vector3 car, Vector3 course, RoadWidthData room, float wanted)
    {
        var (way, right) = (body.Position - car, Vector3.Cross(Vector3.UnitY, course));
        var across = MathF.Abs(Vector3.Dot(Vector3.Transform(Vector3.UnitZ, body.Rotation), right));
        var ahead = Vector3.Dot(way, course) - _size.Z / 2 - Nose;
        var place = Vector3.Dot(way, right);
        var needed = RoomToPass + float.Lerp(_size.X, _size.Z, across) / 2;
        var isBeside = ahead < 0 && MathF.Abs(place) >= needed;
        return (isBeside ? UpTo(place, needed, wanted) : PassingPlace(right, room, place, needed), MathF.Max(ahead, 1));
    }

    /// <summary>As far to the side as the car can move without touching the vehicle beside it.</summary>
    private static float UpTo(float place, float needed, float wanted) =>
        place > 0 ? MathF.Min(wanted, place - needed) : MathF.Max(wanted, place + needed);

    /// <summary>
    /// Metres to the right at which the car passes the vehicle. Where that leaves no room, the car waits behind it in its own lanes,
    /// until it is out of the way.
    /// </summary>
    private float PassingPlace(Vector3 right, RoadWidthData room, float place, float needed)
    {
        var side = place > 0 ? -1 : 1;
        if (!HasRoom(side) && HasRoom(-side))
            side = -side;
        var passing = place + side * needed;
        return Math.Clamp(side < 0 ? MathF.Min(passing, 0) : MathF.Max(passing, 0), room.FromX, room.ToX);

        bool HasRoom(int side) => room.IsInRange(place + side * needed) && !HasWall(right * side, needed + RoomToPass);
    }

    private bool HasWall(Vector3 direction, float distance) =>
        body.Host.Physics.RayCast(body.Position + Vector3.UnitY * 0.5f, direction, distance, out _, Layers.Mask(Layers.Wall), body);
}
