namespace Slipline.Game.Foundation;

/// <summary>Rotates its object about its own axes, in degrees per second.</summary>
public sealed class Rotator : Component, ILateUpdate
{
    public Vector3 axis { get; set; }
    public bool UnscaledTime { get; set; } = true;

    public void LateUpdate() =>
        Transform.LocalRotation *= Angles.FromEuler(axis * (UnscaledTime ? Host.Clock.UnscaledDeltaTime : Host.Clock.DeltaTime));
}

/// <summary>Activates its objects in turn, for effects such as a blinking light.</summary>
public sealed class ActiveSceneObjectSwitcher(float activeDuration, float startDurationOffset, params SceneObject[] objects)
    : Component,
        IUpdate
{
    private float _duration;

    public void Update()
    {
        _duration += Host.Clock.DeltaTime;
        var phase = (_duration + startDurationOffset) % (activeDuration * objects.Length);
        for (var i = 0; i < objects.Length; i++)
            objects[i].SetActive(phase.IsInRange(activeDuration * i, activeDuration * (i + 1)));
    }
}
