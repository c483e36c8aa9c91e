using Slipline.Engine.Drawing;

namespace Slipline.Game.Foundation;

/// <summary>Switches an object between levels of detail by distance and its most detailed mesh at any distance.</summary>
public static class LODToggleUtility
{
    /// <returns>False if the object has only one level.</returns>
    public static bool TryDisableLOD(SceneObject? obj) => TrySet(obj, usesFarMesh: false);

    /// <inheritdoc cref="TryDisableLOD"/>
    public static bool TryEnableLOD(SceneObject? obj) => TrySet(obj, usesFarMesh: true);

    private static bool TrySet(SceneObject? obj, bool usesFarMesh)
    {
        if (obj?.Get<MeshRenderer>() is not { FarMesh: not null } renderer)
            return false;
        renderer.UsesFarMesh = usesFarMesh;
        return true;
    }
}
