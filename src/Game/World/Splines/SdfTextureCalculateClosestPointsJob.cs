namespace Slipline.Game.World;

/// <summary>Reads the closest points of several places from a distance field. Indices can be processed in parallel.</summary>
public readonly struct SdfTextureCalculateClosestPointsJob(SdfTexture texture, Vector3[] positions, SplinePointJobResult[] splinePoints)
{
    /// <summary>False where the field is empty; the result at that index is left unchanged.</summary>
    public bool Execute(int index)
    {
        if (!SdfUtils.TryCalculateClosestPoint(positions[index], texture, out var found))
            return false;
        splinePoints[index] = found;
        return true;
    }
}
