/*
 * Writes each event as a word and the other object's name into a list, which tests read whole or
 * as Story. The details of the first collision and the impulse of the latest stay are kept beside
 * it.
 */
using Slipline.Engine.Physics;

namespace Slipline.Engine.Tests.Physics;

/// <summary>Records all contact and sensor events.</summary>
internal sealed class ContactRecorder : Component, ICollisionListener, ITriggerListener
{
    /// <summary>
    /// Several recorders may be given the same list, which then shows the order of events between
    /// them.
    /// </summary>
    public List<string> Heard { get; init; } = [];
    public Vector3 FirstImpulse { get; private set; }
    public Vector3 FirstSpeed { get; private set; }
    public ContactPoint FirstContact { get; private set; }
    public Vector3 LastImpulse { get; private set; }

    /// <summary>The events without repetitions.</summary>
    public string Story => string.Join(" ", Heard.Where((word, i) => i == 0 || word != Heard[i - 1]));

    public void OnCollisionEnter(Collision collision)
    {
        // Must come before Note, which fills the list. Any event heard earlier, even a sensor's,
        // leaves these values unset.
        if (Heard.Count == 0)
            (FirstImpulse, FirstSpeed, FirstContact) = (collision.Impulse, collision.RelativeVelocity, collision.Contacts[0]);
        Note("enter", collision.Other);
    }

    public void OnCollisionStay(Collision collision)
    {
        LastImpulse = collision.Impulse;
        Note("stay", collision.Other);
    }

    public void OnCollisionExit(Collision collision)
    {
        // An ended contact has no points left.
        Assert.Equal(0, collision.Contacts.Length);
        Note("exit", collision.Other);
    }

    public void OnTriggerEnter(Collider own, Collider other) => Note("in", other);

    public void OnTriggerStay(Collider own, Collider other) => Note("inside", other);

    public void OnTriggerExit(Collider own, Collider other) => Note("out", other);

    private void Note(string word, Collider other) => Heard.Add($"{word}:{other.SceneObject.Name}");
}
