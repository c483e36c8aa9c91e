namespace Slipline.Game.Vehicle;

public interface ISizable3D
{
    /// <summary>Width, height and length along the object's own axes, in metres.</summary>
    Vector3 Size { get; }
}
