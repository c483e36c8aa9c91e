/*
 * Optional driving aids, each behind its own switch, that DriftHelpers runs in a fixed order for
 * one step. The steering, angle and road aids need a wheel on the ground; the first two act
 * through ApplyAngularSteerHelper, while the road aid rewrites the body's velocity. The donut aid
 * adds forces and keeps a status that outlasts the spin by a short delay, held in a flag and a
 * timer that are cleared together when the aid is off.
 */
using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

// Driving aids that act during a drift.
public sealed partial class Torvik_CarControllerV3
{
    private float donutDriftActDeactivationTimer;

    /// <summary>The car is spinning on the spot.</summary>
    public bool IsDoingDriftDonuts { get; private set; }

    private void DriftHelpers(GameEntity? car, float step)
    {
        if (isAnyWheelGrounded)
        {
            if (useDriftSteerHelper)
                DriftSteerHelper();
            if (useDriftKeepAngle)
                KeepDriftAngle();
            if (useSplineAlignedDriftStabilization && car != null)
                StayOnRoad(car, step);
        }
        // Runs in the air too: no force is added there, but the timer must go on counting down so
        // that the status can end.
        if (useDonutDriftForce)
            SpinOnTheSpot(step);
        else
            ResetDonutDriftActStatus();
    }

    private void ResetDonutDriftActStatus() => (IsDoingDriftDonuts, donutDriftActDeactivationTimer) = (false, 0);

    private void DriftSteerHelper()
    {
        var settings = driftSteerHelperSettings;
        if (!HasRawSteerInput || speed < settings.activationSpeed || driftAngleAbs > 90)
            return;
        var strength = IsDriftCounterSteerInput
            ? settings.counterSteerFactorFromAngle.Evaluate(driftAngleAbs) * settings.counterSteerStrength
            : settings.regularSteerFactorFromAngle.Evaluate(driftAngleAbs) * settings.regularSteerStrength;
        ApplyAngularSteerHelper(strength, rawInputs.steerInput);
    }

    /// <summary>With throttle and little steering, the drift keeps its angle.</summary>
    private void KeepDriftAngle()
    {
        var settings = driftKeepAngleSettings;
        if (speed <= settings.activationSpeed || IsDriftCounterSteerInput)
            return;
        // Steering fades the aid out: full throttle with half steering leaves 0.5 of the curve's
        // value, and full steering leaves nothing.
        var strength =
            rawInputs.throttleInput
            * (1 - MathF.Abs(rawInputs.steerInput))
            * settings.angularStrengthFromDriftAngle.Evaluate(driftAngleAbs);
        ApplyAngularSteerHelper(strength, driftAngle.Sign());
    }

    /// <summary>Slows a car that slides towards the nearer edge of the road. The effect grows towards the edge.</summary>
    private void StayOnRoad(GameEntity car, float step)
    {
        var settings = splineAlignedDriftStabilizationSettings;
        if (!car.hasSplineTravelDistanceInLoop || speed <= settings.activationSpeed)
            return;
        if (_raceMapSelector?.GetCurrentRaceMap()?.MapSpline is not { } spline || _roadLinesInfoProvider == null)
            return;

        var road = spline.CalculateClosestPoint(_bodyPosition);
        // The conjugate of a unit rotation is its inverse, so X below is the sideways offset from
        // the spline, in the same frame as the road's edges.
        var toRoad = Quaternion.Conjugate(road.Rotation);
        var place = Vector3.Transform(_bodyPosition - road.Position, toRoad).X;
        var velocity = Vector3.Transform(Body.Velocity, toRoad);
        var width = _roadLinesInfoProvider.GetMainRoadWidthAtDistance(car.SplineTravelDistanceInLoop);
        var middle = (width.FromX + width.ToX) / 2;
        // Goes on only if offset and sideways speed point to the same side of the middle. With the
        // middle at 0, a car at 3 moving at -2 is returning and is left alone.
        if (velocity.X == 0 || place == middle || place < middle != velocity.X < 0)
            return;

        var toEdge = MathF.Min(MathF.Abs(place - width.FromX), MathF.Abs(place - width.ToX));
        // Only the sideways part shrinks; speed along the road is kept.
        velocity.X = DampSpeed(MathF.Abs(velocity.X), toEdge, step) * velocity.X.Sign();
        Body.Velocity = Vector3.Transform(velocity, road.Rotation);
    }

    private float DampSpeed(float sideSpeed, float distance, float step)
    {
        var (speeds, damping) = (
            splineAlignedDriftStabilizationSettings.speedIntoWallKmhRange,
            splineAlignedDriftStabilizationSettings.speedIntoWallDampRange
        );
        // Equal ends of the range would divide by zero, so they select damping.X. With a range of
        // 20 to 60, 40 km/h gives 0.5.
        var strength =
            speeds.X == speeds.Y ? 0 : Math.Clamp((sideSpeed.FromMeterPerSecondToKMH() - speeds.X) / (speeds.Y - speeds.X), 0, 1);
        // The loss grows with the inverse root of the distance: four times as much at 0.25 as at
        // 4. The floors prevent division by zero and a reversal of the slide.
        return MathF.Max(0, sideSpeed - step / MathF.Sqrt(MathF.Max(distance, 0.001f)) * float.Lerp(damping.X, damping.Y, strength));
    }

    private void SpinOnTheSpot(float step)
    {
        var settings = donutDriftSettings;
        var strength = 0f;
        if (isAnyWheelGrounded && speed < settings.deactivationSpeed)
        {
            // The shorter time counts, so throttle and steering must both be held.
            var held = MathF.Min(MathF.Max(ThrottleDuration, ThrottleInputDuration), _steerDuration);
            // With a delay of 0.5 and a transition of 1, holding for 1 second gives 0.5. Using at
            // least one step as divisor allows a transition of zero.
            strength = Math.Clamp((held - settings.activationDelay) / MathF.Max(settings.activationTransitionDuration, step), 0, 1);
            // The rear turns round the front axle, which keeps its position.
            var front = (FrontLeftWheelCollider.Transform.Position + FrontRightWheelCollider.Transform.Position) / 2;
            Body.AddForceAt(-Body.VelocityAt(front) * (settings.stabilizationForce * strength), front, ForceMode.Acceleration);
            // Opposite pushes at the rear wheels turn the car without a net force. Steering left
            // pushes the left wheel back and the right one forward.
            var push = _bodyForward * (strength * settings.rotationForce * (SteerSide == SteeringSide.Left ? -1 : 1));
            Body.AddForceAt(push, RearLeftWheelCollider.Transform.Position, ForceMode.Acceleration);
            Body.AddForceAt(-push, RearRightWheelCollider.Transform.Position, ForceMode.Acceleration);
        }

        var spins =
            MathF.Abs(Body.AngularVelocity.Y) * Angles.ToDegrees > settings.detectionRotationDegPerSec
            && speed < settings.detectionSpeedKmh;
        // Reloaded in each step that spins under the aid, otherwise counted down. Must precede the
        // status below, which reads it.
        donutDriftActDeactivationTimer =
            strength > 0.05f && spins ? settings.statusDeactivationDelay : donutDriftActDeactivationTimer - step;
        // Only a real spin starts the status; the timer merely prolongs it through short
        // interruptions.
        IsDoingDriftDonuts = strength > 0.05f && spins || IsDoingDriftDonuts && donutDriftActDeactivationTimer > 0;
    }
}
