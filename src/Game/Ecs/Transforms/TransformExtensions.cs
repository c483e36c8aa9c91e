namespace Slipline.Game.Ecs;

/// <summary>Chooses what is read from an entity's scene object in every frame, and changes the object's layers.</summary>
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

    /// <summary>Changes all objects of the view except those with a layer changer of their own.</summary>
    public static GameEntity ModifyNonCustomLayerInTransformAndChildren(this GameEntity entity, int layer) => entity.ReplaceLayer(layer);

    /// <summary>Changes the objects with a layer changer of their own. Each maps this layer to another.</summary>
    public static GameEntity ModifyCustomLayerInTransformAndChildren(this GameEntity entity, int layer)
    {
        if (!entity.hasCustomLayers)
            entity.AddCustomLayers(new List<int>(1));
        entity.CustomLayers.Add(layer);
        return entity;
    }
}
