namespace Slipline.Engine.Physics;

/// <summary>
/// Notified after each step of what its body, or its static collider, touches. The end of a contact is always reported,
/// whether by moving away, a teleport, a change of layer or the removal of the other side.
/// </summary>
public interface ICollisionListener
{
    void OnCollisionEnter(Collision collision) { }
    void OnCollisionStay(Collision collision) { }
    void OnCollisionExit(Collision collision) { }
}

/// <summary>
/// Notified when a collider enters or leaves a sensor. Both sides are notified, each with its own collider first. A
/// collider that has left may already be destroyed.
/// </summary>
public interface ITriggerListener
{
    void OnTriggerEnter(Collider own, Collider other) { }
    void OnTriggerStay(Collider own, Collider other) { }
    void OnTriggerExit(Collider own, Collider other) { }
}
