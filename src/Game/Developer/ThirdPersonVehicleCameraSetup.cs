using Slipline.Engine.Drawing;
using Slipline.Game.Presentation;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Developer;

/// <summary>
/// Tunes the older chase camera by moving two objects on the car: this one, which marks the camera's position, and <see cref="LookAt"/>.
/// Height, distance and pitch are derived from them in every frame.
/// </summary>
public sealed class ThirdPersonVehicleCameraSetup : Component, IUpdate, IDrawGizmos
{
    private const float MarkerRadius = 0.3f;

    private ThirdPersonCameraBehaviour? _camera;
    private float _fov;

    /// <summary>Null before the start, and if the scenes have no car or no such camera.</summary>
    public Transform? LookAt { get; private set; }

    public void Update()
    {
        if (_camera == null || LookAt == null)
            return;
        Transform.LocalRotation = Angles.LookRotation(LookAt.LocalPosition - Transform.LocalPosition);
        var values = _camera.BaseVariables;
        _camera.FovVariables.Fov = _fov;
        values.Height = Transform.LocalPosition.Y - values.Offset.Y;
        values.Distance = -Transform.LocalPosition.Z - values.Offset.Z;
        values.Pitch = Transform.LocalEulerAngles.X;
    }

    public void DrawGizmos()
    {
        if (LookAt == null)
            return;
        GizmosDrawer.Color = new Color(1, 0, 0);
        GizmosDrawer.DrawSphere(LookAt.Position, MarkerRadius);
    }

    protected override void OnStart()
    {
        _camera = Host.Scenes.FindInScenes<ThirdPersonCameraBehaviour>();
        if (_camera == null || Host.Scenes.FindInScenes<Torvik_CarControllerV3>() is not { } car)
            return;
        var values = _camera.BaseVariables;
        var height = values.Offset.Y + values.Height;
        SceneObject.Name = "Camera";
        Transform.SetParent(car.Transform);
        Transform.LocalPosition = new Vector3(values.Offset.X, height, -(values.Offset.Z + values.Distance));
        Transform.LocalEulerAngles = new Vector3(values.Pitch, 0, 0);
        LookAt = new SceneObject("Camera LookAt", car.SceneObject).Transform;
        LookAt.LocalPosition = Vector3.UnitY * (height - values.Distance * MathF.Tan(MathF.Abs(values.Pitch) * Angles.ToRadians));
        _fov = _camera.FovVariables.Fov;
    }
}
