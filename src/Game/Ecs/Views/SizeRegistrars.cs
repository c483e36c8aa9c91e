using Slipline.Engine.Physics;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Ecs;

/// <summary>Says how large a car is. Of several on one view the last counts.</summary>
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

/// <summary>As large as the first box on its object or below it.</summary>
public sealed class Size3DFromBoxColliderRegistrar : SizeRegistrar
{
    public override Vector3 Size => SceneObject.GetInChildren<BoxCollider>(includeInactive: true)!.Size;
}

/// <summary>As large as the first capsule on its object or below it, taken for a car that lies in it.</summary>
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
