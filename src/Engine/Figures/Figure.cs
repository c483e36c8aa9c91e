namespace Slipline.Engine.Figures;

public enum LimbName
{
    LeftHand,
    RightHand,
    LeftFoot,
    RightFoot,
}

/// <summary>Sets the goals of the hands and feet of a <see cref="Figure"/> on the same object, once a frame.</summary>
public interface IPoser
{
    void Pose(Figure figure);
}

/// <summary>A jointed body whose hands and feet reach for world positions.</summary>
public sealed class Figure(Limb leftArm, Limb rightArm, Limb leftLeg, Limb rightLeg) : Component, ILateUpdate
{
    private readonly Limb[] _limbs = [leftArm, rightArm, leftLeg, rightLeg];

    public Limb this[LimbName name] => _limbs[(int)name];

    public void SetWeights(float weight)
    {
        foreach (var limb in _limbs)
            limb.PositionWeight = limb.RotationWeight = weight;
    }

    public void LateUpdate()
    {
        var parts = SceneObject.Components;
        for (var i = 0; i < parts.Count; i++)
            if (parts[i] is IPoser { } poser && parts[i].IsLive)
                poser.Pose(this);
        foreach (var limb in _limbs)
            limb.Solve();
    }
}
