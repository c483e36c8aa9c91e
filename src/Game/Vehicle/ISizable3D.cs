namespace Slipline.Game.Vehicle;

public interface ISizable3D
{
    /// <summary>Metres along the object's own axes: width, height, length.</summary>
    Vector3 Size { get; }
}
