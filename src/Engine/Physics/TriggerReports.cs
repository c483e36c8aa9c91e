/*
 * Tracks which colliders are inside each sensor and turns the differences between two reports into
 * enter, stay and exit calls. Report first lets the sensors look up their overlaps, then notifies
 * listeners, and last drops the sensors that Remove has marked. Since listeners run only after all
 * lookups, nothing they change affects the overlaps found in the same report. Each sensor holds
 * two lists that swap roles per report.
 */
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Slipline.Engine.Physics;

/// <summary>Finds after each step which colliders overlap sensors, and notifies both sides.</summary>
internal sealed class TriggerReports(PhysicsWorld world)
{
    private sealed class Sensor(Collider volume)
    {
        public Collider Volume { get; } = volume;
        public List<Collider> Inside { get; private set; } = [];
        public List<Collider> InsideBefore { get; private set; } = [];
        public bool IsGone { get; set; }

        public void Turn() => (Inside, InsideBefore) = (InsideBefore, Inside);
    }

    private readonly List<Sensor> _sensors = [];
    private readonly List<IDynamicTreeProxy> _candidates = [];

    public void Add(Collider volume) => _sensors.Add(new Sensor(volume));

    public void Remove(Collider volume)
    {
        // Only marks the sensor, so the list keeps its order and length if a listener calls this
        // during Report.
        foreach (var sensor in _sensors)
            if (sensor.Volume == volume)
                sensor.IsGone = true;
    }

    public void Report()
    {
        // Sensors added by listeners come after this count and wait for the next report.
        var count = _sensors.Count;
        for (var i = 0; i < count; i++)
        {
            var sensor = _sensors[i];
            sensor.Turn();
            // For a sensor already gone the list stays empty, so whatever was inside counts as
            // having left.
            sensor.Inside.Clear();
            if (!sensor.IsGone)
                Look(sensor);
        }
        for (var i = 0; i < count; i++)
        {
            var sensor = _sensors[i];
            for (var j = 0; j < sensor.InsideBefore.Count; j++)
                if (!sensor.Inside.Contains(sensor.InsideBefore[j]))
                    Tell(sensor.Volume, sensor.InsideBefore[j], static (l, own, other) => l.OnTriggerExit(own, other));
            for (var j = 0; j < sensor.Inside.Count; j++)
            {
                if (sensor.InsideBefore.Contains(sensor.Inside[j]))
                    Tell(sensor.Volume, sensor.Inside[j], static (l, own, other) => l.OnTriggerStay(own, other));
                else
                    Tell(sensor.Volume, sensor.Inside[j], static (l, own, other) => l.OnTriggerEnter(own, other));
            }
        }
        // Goes backwards, so that a removal shifts only entries already checked or beyond the
        // count.
        for (var i = count - 1; i >= 0; i--)
            if (_sensors[i].IsGone)
                _sensors.RemoveAt(i);
    }

    private void Look(Sensor sensor)
    {
        var volume = sensor.Volume;
        var partners = world.Layers.PartnersOf(volume.Layer);
        if (partners == 0)
            return;
        var place = Pose.Of(volume.Transform);
        JQuaternion rotation = place.Rotation;
        JVector position = place.Position;
        for (var i = 0; i < volume.Shapes.Count; i++)
        {
            var shape = volume.Shapes[i];
            // The box query is only a coarse filter; NarrowPhase decides below.
            shape.CalculateBoundingBox(rotation, position, out var box);
            _candidates.Clear();
            world.Tree.Query(_candidates, box);
            foreach (var candidate in _candidates)
            {
                var other = ((IColliderShape)candidate).Collider;
                // Layer 3 is tested with the bit 1 << 3 = 8. A collider with several shapes is
                // listed once.
                if ((partners & 1 << other.Layer) == 0 || sensor.Inside.Contains(other))
                    continue;
                // Two static colliders never change, and parts of one body do not notify each other.
                if (volume.Body == other.Body)
                    continue;
                var solid = (RigidBodyShape)candidate;
                if (NarrowPhase.Overlap(shape, solid, rotation, solid.RigidBody.Orientation, position, solid.RigidBody.Position))
                    sensor.Inside.Add(other);
            }
        }
    }

    private static void Tell(Collider volume, Collider other, Action<ITriggerListener, Collider, Collider> call)
    {
        TellSide(volume, other, call);
        TellSide(other, volume, call);
    }

    private static void TellSide(Collider own, Collider other, Action<ITriggerListener, Collider, Collider> call)
    {
        var side = own.ListenerObject;
        // Checked per side, since listeners on the first side may have removed or disabled the
        // second side's object.
        if (side.IsGone() || !side.ActiveInHierarchy)
            return;
        for (var i = 0; i < side.Components.Count; i++)
        {
            if (side.Components[i] is not { IsLive: true } component || component is not ITriggerListener listener)
                continue;
            // A listener that throws is reported, and the remaining ones still get their call.
            try
            {
                call(listener, own, other);
            }
            catch (Exception e)
            {
                component.Host.Report($"{component.GetType().Name} (trigger)", e);
            }
        }
    }
}
