namespace Slipline.Engine.Physics;

/// <summary>
/// A component that hears after each step what its body touches (or its collider, where that stands by itself).
/// Parting is reported however it comes about: by moving away, a teleport, another layer, or the end of the other side.
/// </summary>
public interface ICollisionListener
{
    void OnCollisionEnter(Collision collision) { }
    void OnCollisionStay(Collision collision) { }
    void OnCollisionExit(Collision collision) { }
}

/// <summary>
/// A component that hears what comes into a sensor volume and leaves it. Both sides hear it, each with its own collider
/// first; what has left may have been destroyed.
/// </summary>
public interface ITriggerListener
{
    void OnTriggerEnter(Collider own, Collider other) { }
    void OnTriggerStay(Collider own, Collider other) { }
    void OnTriggerExit(Collider own, Collider other) { }
}
