/*
 * Prints car values as text for tuning. The base class finds a car, clears a shared text buffer,
 * lets the derived panel fill it through Print and Line, and hands it to the label, in every
 * Update. A panel that has nothing to show returns from Print without a line, which leaves the
 * label blank.
 */
using System.Text;
using Slipline.Engine.Ui;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Developer;

/// <summary>Shows live values of a car on a label, one per line.</summary>
public abstract class TelemetryPanel : Component, IUpdate
{
    private readonly StringBuilder _text = new();

    public required Label DebugText { get; init; }

    /// <summary>By default the first car in the loaded scenes.</summary>
    public Torvik_CarControllerV3? CarController { get; set; }

    public void Update()
    {
        // The search is repeated while there is no car, so a car that appears later is picked up.
        if (CarController.IsGone())
            CarController = Host.Scenes.FindInScenes<Torvik_CarControllerV3>();
        _text.Clear();
        if (CarController != null)
            Print(CarController);
        // This also runs without a car, so that old values do not stay on the label.
        DebugText.SetText(_text);
    }

    /// <summary>
    /// Called with an existing car and an empty buffer; implementations add their text with Line.
    /// </summary>
    protected abstract void Print(Torvik_CarControllerV3 car);

    protected void Line(string caption, Vector3 value) => Line(caption, value.X, value.Y, value.Z);

    protected void Line(string caption, params ReadOnlySpan<float> values)
    {
        // The line break goes before a line, not after it, so the text has no empty last line. A
        // vector gives its caption, a colon and three numbers separated by commas.
        _text.Append(_text.Length > 0 ? "\n" : "").Append(caption);
        for (var i = 0; i < values.Length; i++)
            _text.Append(i == 0 ? ": " : ", ").AppendFloat(values[i], "F3");
    }
}

public sealed class CarControllerDriftModuleTelemetry : TelemetryPanel
{
    protected override void Print(Torvik_CarControllerV3 car)
    {
        // Other kinds of drift module do not offer these values, so the panel stays blank for
        // them.
        if (car.DriftModule is not CarControllerDriftModuleV2 drift)
            return;
        var wheels = car.AllWheelColliders;
        var sideSlip = 0f;
        // Slips are summed without taking their absolute values, so opposite signs would cancel
        // out.
        for (var i = 0; i < wheels.Count; i++)
            sideSlip += wheels[i].wheelSlipAmountSideways;
        Line("Drift 01", drift.GetTransitionToDrift01());
        Line("Drift Angle", car.DriftAngle);
        Line("Total Side Slip", sideSlip);
        Line("Average Side Slip", sideSlip / wheels.Count);
    }
}

public sealed class CarControllerKinematicsTelemetry : TelemetryPanel
{
    protected override void Print(Torvik_CarControllerV3 car)
    {
        if (car.KinematicsTracker is not { } motion)
            return;
        Line("Velocity", motion.Velocity);
        Line("Local Velocity", motion.LocalVelocity);
        Line("Acceleration", motion.Acceleration);
        Line("Forward Acceleration", motion.ForwardAccelerationF);
        Line("Lateral Acceleration", motion.LateralAcceleration);
        Line("Speed", motion.Speed);
        Line("Speed KMH", motion.SpeedKmh);
        Line("Drift Angle", motion.DriftAngle);
    }
}

/// <summary>The car's position along the road, in the metres that map plans use.</summary>
public sealed class RoadPositionTelemetry : TelemetryPanel
{
    private RaceMapSplinePointInfo? _probe;

    protected override void Print(Torvik_CarControllerV3 car)
    {
        // The probe is a child of the car at local position zero, so it travels along and measures
        // the car's own position. It is created on the first print and again if it is gone; the
        // road is searched for at the same moment.
        if (_probe.IsGone())
        {
            _probe = new SceneObject("Road probe", car.SceneObject).Add<RaceMapSplinePointInfo>();
            _probe.Transform.ResetLocalPosition();
            _probe.Spline = Host.Scenes.FindInScenes<World.IRaceMapSplineBehaviour>();
        }
        if (_probe.Spline == null)
            return;
        // These values come from the probe's own Update, which also initializes the road. They
        // remain 0 until the road is ready.
        Line("Road Distance", _probe.DistanceAlongSpline);
        Line("Road Length", _probe.SplineLength);
    }
}
