using System.Runtime.InteropServices;
using Jitter2;
using Jitter2.Dynamics;

namespace Slipline.Engine.Physics;

/// <summary>
/// Tracks which bodies touch which colliders, sums the impulses between them, and notifies both sides after the step. The
/// library's own events come before the impulses are known, and miss contacts that end by removal.
/// </summary>
internal sealed class CollisionReports(World world)
{
    private readonly Dictionary<(SceneObject Side, Collider Other), Collision> _byPair = [];
    private readonly List<Collision> _touching = [];

    /// <summary>
    /// The contacts by the numbers of their shapes. In memory, their order differs between two starts of the program.
    /// </summary>
    private readonly List<(ulong First, ulong Second, int Index)> _ordered = [];
    private long _step;

    /// <summary>The collider of each shape, by the shape's number.</summary>
    public Dictionary<ulong, Collider> Owners { get; } = [];

    public void BeginStep() => _step++;

    /// <summary>Called after each substep, when its impulses are known.</summary>
    public void Collect()
    {
        var contacts = world.RawData.ActiveContacts;
        _ordered.Clear();
        for (var i = 0; i < contacts.Length; i++)
        {
            if ((contacts[i].UsageMask & ContactData.MaskContactAll) != 0)
                _ordered.Add((contacts[i].Key.Key1, contacts[i].Key.Key2, i));
        }
        _ordered.Sort();
        foreach (var (_, _, index) in _ordered)
        {
            ref var contact = ref contacts[index];
            if (!Owners.TryGetValue(contact.Key.Key1, out var first) || !Owners.TryGetValue(contact.Key.Key2, out var second))
                continue;
            var (one, other) = (Touch(first, second), Touch(second, first));
            Vector3 place = contact.Body1.Data.Position;
            if ((contact.UsageMask & ContactData.MaskContact0) != 0)
                Add(contact.Contact0, place, one, other);
            if ((contact.UsageMask & ContactData.MaskContact1) != 0)
                Add(contact.Contact1, place, one, other);
            if ((contact.UsageMask & ContactData.MaskContact2) != 0)
                Add(contact.Contact2, place, one, other);
            if ((contact.UsageMask & ContactData.MaskContact3) != 0)
                Add(contact.Contact3, place, one, other);
        }
    }

    public void Report()
    {
        // Listeners may remove any object, but new contacts are found only in the next step.
        for (var i = 0; i < _touching.Count; i++)
        {
            var touch = _touching[i];
            if (touch.LastStep == _step)
            {
                // A pair that is only close has not touched yet.
                if (touch.Reported)
                    Tell(touch, static (listener, collision) => listener.OnCollisionStay(collision));
                else if (touch.Impulse != default)
                {
                    touch.Reported = true;
                    Tell(touch, static (listener, collision) => listener.OnCollisionEnter(collision));
                }
            }
            else if (!Sleeps(touch))
            {
                touch.HasEnded = true;
                touch.Restart();
                if (touch.Reported)
                    Tell(touch, static (listener, collision) => listener.OnCollisionExit(collision));
            }
        }
        for (var i = _touching.Count - 1; i >= 0; i--)
        {
            if (!_touching[i].HasEnded)
                continue;
            _byPair.Remove((_touching[i].Side, _touching[i].Other));
            _touching.RemoveAt(i);
        }
    }

    private Collision Touch(Collider own, Collider other)
    {
        ref var touch = ref CollectionsMarshal.GetValueRefOrAddDefault(_byPair, (own.ListenerObject, other), out var known);
        if (!known)
            _touching.Add(touch = new Collision(own, other));
        if (touch!.LastStep == _step)
            return touch;
        touch.LastStep = _step;
        touch.Restart();
        touch.RelativeVelocity = SpeedBefore(other) - SpeedBefore(own);
        return touch;
    }

    private static Vector3 SpeedBefore(Collider collider) => collider.Body?.VelocityBeforeStep ?? default;

    private static void Add(in ContactData.Contact contact, Vector3 place, Collision one, Collision other)
    {
        Vector3 normal = contact.Normal;
        var push =
            normal * contact.Impulse
            + (Vector3)contact.Tangent1 * contact.TangentImpulse1
            + (Vector3)contact.Tangent2 * contact.TangentImpulse2;
        one.Impulse -= push;
        other.Impulse += push;
        var point = place + (Vector3)contact.RelativePosition1;
        one.AddContact(point, -normal);
        other.AddContact(point, normal);
    }

    /// <summary>Sleeping bodies are no longer updated, but still touch.</summary>
    private static bool Sleeps(Collision touch) =>
        touch.Own is { IsLive: true, Jitter.IsActive: false } && touch.Other is { IsLive: true, Jitter.IsActive: false };

    private static void Tell(Collision touch, Action<ICollisionListener, Collision> call)
    {
        var side = touch.Side;
        if (side.IsGone() || !side.ActiveInHierarchy)
            return;
        for (var i = 0; i < side.Components.Count; i++)
        {
            if (side.Components[i] is not { IsLive: true } component || component is not ICollisionListener listener)
                continue;
            try
            {
                call(listener, touch);
            }
            catch (Exception e)
            {
                component.Host.Report($"{component.GetType().Name} (collision)", e);
            }
        }
    }
}
