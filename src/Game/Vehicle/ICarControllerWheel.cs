using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

public interface ICarControllerWheel
{
    Transform WheelColliderTransform { get; }
    WheelCollider WheelCollider { get; }

    /// <summary>Steering angle of the visible wheel, in degrees.</summary>
    float WheelModelSteerAngle { get; }

    float DriftSlip { get; }
    float SidewaysSlip { get; }

    /// <summary>In degrees.</summary>
    float Camber { get; }

    /// <summary>Distance by which the visible wheel is moved outward, in metres.</summary>
    float Offset { get; }

    void SetCamber(float camber);
    void SetOffset(float offset);
}
