namespace Slipline.Game.Ecs;

/// <summary>Says what is read from an entity's scene object in every frame, and moves the object to other layers.</summary>
public static class TransformExtensions
{
    public static GameEntity ReadPositionFromTransform(this GameEntity entity)
    {
        entity.isReadWorldPositionFromTransform = true;
        return entity;
    }

    public static GameEntity StopReadPositionFromTransform(this GameEntity entity)
    {
        entity.isReadWorldPositionFromTransform = false;
        return entity;
    }

    public static GameEntity ReadRotationFromTransform(this GameEntity entity)
    {
        entity.isReadWorldRotationFromTransform = true;
        return entity;
    }

    public static GameEntity StopReadRotationFromTransform(this GameEntity entity)
    {
        entity.isReadWorldRotationFromTransform = false;
        return entity;
    }

    public static GameEntity ReadForwardFromTransform(this GameEntity entity)
    {
        entity.isReadForwardFromTransform = true;
        return entity;
    }

    public static GameEntity StopReadForwardFromTransform(this GameEntity entity)
    {
        entity.isReadForwardFromTransform = false;
        return entity;
    }

    /// <summary>For everything in the object but what keeps layers of its own.</summary>
    public static GameEntity ModifyNonCustomLayerInTransformAndChildren(this GameEntity entity, int layer) => entity.ReplaceLayer(layer);

    /// <summary>For what keeps layers of its own: each of them maps this one to another.</summary>
    public static GameEntity ModifyCustomLayerInTransformAndChildren(this GameEntity entity, int layer)
    {
        if (!entity.hasCustomLayers)
            entity.AddCustomLayers(new List<int>(1));
        entity.CustomLayers.Add(layer);
        return entity;
    }
}
