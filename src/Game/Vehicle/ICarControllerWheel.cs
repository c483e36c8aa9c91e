using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

public interface ICarControllerWheel
{
    Transform WheelColliderTransform { get; }
    WheelCollider WheelCollider { get; }

    /// <summary>Degrees, as the visible wheel is turned.</summary>
    float WheelModelSteerAngle { get; }

    float DriftSlip { get; }
    float SidewaysSlip { get; }

    /// <summary>Degrees.</summary>
    float Camber { get; }

    /// <summary>Metres that the visible wheel stands further out.</summary>
    float Offset { get; }

    void SetCamber(float camber);
    void SetOffset(float offset);
}
