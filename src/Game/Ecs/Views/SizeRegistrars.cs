using Slipline.Engine.Physics;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Ecs;

/// <summary>Registers the size of a car. Of several on one view the last is used.</summary>
public abstract class SizeRegistrar : EntityViewComponentRegistrar, ISizable3D
{
    public abstract Vector3 Size { get; }

    public override void RegisterComponents(GameEntity entity) => entity.ReplaceSize3D(Size);

    public override void UnregisterComponents(GameEntity entity)
    {
        if (entity.hasSize3D)
            entity.RemoveSize3D();
    }
}

public sealed class Size3DRegistrar(Vector3 size) : SizeRegistrar
{
    public override Vector3 Size => size;
}

/// <summary>Uses the size of the first box collider on its object or below it.</summary>
public sealed class Size3DFromBoxColliderRegistrar : SizeRegistrar
{
    public override Vector3 Size => SceneObject.GetInChildren<BoxCollider>(includeInactive: true)!.Size;
}

/// <summary>Uses the first capsule collider on its object or below it, which lies along the car.</summary>
public sealed class Size3DWithCapsuleColliderRegistrar : SizeRegistrar
{
    public override Vector3 Size
    {
        get
        {
            var capsule = SceneObject.GetInChildren<CapsuleCollider>(includeInactive: true)!;
            return new Vector3(2 * capsule.Radius, capsule.Radius, capsule.Height + 2 * capsule.Radius);
        }
    }
}
