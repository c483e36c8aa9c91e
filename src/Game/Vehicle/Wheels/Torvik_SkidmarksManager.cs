namespace Slipline.Game.Vehicle;

/// <summary>The marks that all cars leave, a strip for each kind of ground.</summary>
public sealed class Torvik_SkidmarksManager : Torvik_Singleton<Torvik_SkidmarksManager>
{
    private Torvik_Skidmarks[] _skidmarks = [];

    /// <returns>The number of the mark, by which the next one goes on from it; -1 where none was laid.</returns>
    public int AddSkidMark(Vector3 position, Vector3 normal, float intensity, float width, int lastIndex, int groundIndex) =>
        _skidmarks[groundIndex].AddSkidMark(position, normal, intensity, width, lastIndex);

    public void Clean()
    {
        foreach (var strip in _skidmarks)
            strip.Clean();
    }

    protected override void OnWake() =>
        _skidmarks = [
            .. Torvik_GroundMaterials
                .Of(Host)
                .frictions.Select(ground =>
                    new SceneObject("Skidmarks " + ground.name, SceneObject).Add(new Torvik_Skidmarks(ground.skidmark))
                ),
        ];
}
