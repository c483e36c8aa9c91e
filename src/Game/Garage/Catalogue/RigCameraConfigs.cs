namespace Slipline.Game.Garage;

/// <summary>How the cameras of a race frame one car: field of view in degrees, lengths in metres.</summary>
public sealed record ThirdPersonRigCameraConfigEntity(float FOV, float Radius, float TargetOffsetY);

/// <inheritdoc cref="ThirdPersonRigCameraConfigEntity"/>
public sealed record DistantThirdPersonRigCameraConfigEntity(float FOV, float Radius, float TargetOffsetY);

/// <inheritdoc cref="ThirdPersonRigCameraConfigEntity"/>
public sealed record FirstPersonRigCameraConfigEntity(float FOV);
