namespace Slipline.Engine.Figures;

/// <summary>
/// An arm or a leg: two bones joined by a hinge that bends to one side. Each bone's object points along the bone, and the
/// lower one is a child of the upper.
/// </summary>
/// <param name="give">Metres by which the upper joint moves towards a goal that is out of reach, as a shoulder does.</param>
public sealed class Limb(Transform upper, Transform lower, Transform end, Vector3 bendsTowards, float give = 0)
{
    private const float Slack = 0.002f;

    private readonly float _upperLength = lower.LocalPosition.Length();
    private readonly float _lowerLength = end.LocalPosition.Length();
    private readonly Vector3 _joint = upper.LocalPosition;
    private readonly (Quaternion Upper, Quaternion Lower, Quaternion End) _rest = (
        upper.LocalRotation,
        lower.LocalRotation,
        end.LocalRotation
    );

    /// <summary>Target pose of the hand or foot, and its weight: 0 leaves the limb at rest.</summary>
    public (Vector3 Position, Quaternion Rotation) Goal { get; set; } = (default, Quaternion.Identity);
    public float PositionWeight { get; set; }
    public float RotationWeight { get; set; }

    public void Solve()
    {
        (upper.LocalRotation, lower.LocalRotation, end.LocalRotation) = _rest;
        upper.LocalPosition = _joint;
        if (PositionWeight > 0)
            Reach();
        if (RotationWeight > 0)
            end.Rotation = Quaternion.Slerp(end.Rotation, Goal.Rotation, RotationWeight);
    }

    private void Reach()
    {
        var body = upper.Parent!;
        var way = body.InverseTransformPoint(Vector3.Lerp(end.Position, Goal.Position, PositionWeight)) - upper.LocalPosition;
        var (wanted, longest) = (way.Length(), _upperLength + _lowerLength - Slack);
        var direction = way / wanted;
        var distance = Math.Clamp(wanted, MathF.Abs(_upperLength - _lowerLength) + Slack, longest);
        upper.LocalPosition += direction * Math.Clamp(wanted - longest, 0, give);
        var side = Vector3.Normalize(bendsTowards - direction * Vector3.Dot(bendsTowards, direction));
        var along = (_upperLength * _upperLength + distance * distance - _lowerLength * _lowerLength) / (2 * distance);
        var aside = MathF.Sqrt(MathF.Max(0, _upperLength * _upperLength - along * along));

        var joint = direction * along + side * aside;
        upper.LocalRotation = Angles.LookRotation(joint, side);
        lower.Rotation = body.Rotation * Angles.LookRotation(direction * distance - joint, side);
    }
}
