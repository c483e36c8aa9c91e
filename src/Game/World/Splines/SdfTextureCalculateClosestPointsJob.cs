namespace Slipline.Game.World;

/// <summary>Reads the closest points of many places from a distance field. Indices may be worked on side by side.</summary>
public readonly struct SdfTextureCalculateClosestPointsJob(SdfTexture texture, Vector3[] positions, SplinePointJobResult[] splinePoints)
{
    /// <summary>False where the field knows nothing; the answer at that index is left as it was.</summary>
    public bool Execute(int index)
    {
        if (!SdfUtils.TryCalculateClosestPoint(positions[index], texture, out var found))
            return false;
        splinePoints[index] = found;
        return true;
    }
}
