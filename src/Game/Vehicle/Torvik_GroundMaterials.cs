using Slipline.Engine;
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;
using Slipline.Engine.Sound;

namespace Slipline.Game.Vehicle;

/// <summary>The surfaces that cars can drive on. The first entry is used for every surface that is not in the list.</summary>
public sealed record Torvik_GroundMaterials
{
    public const string Key = "Torvik Assets/Torvik_GroundMaterials";

    public IReadOnlyList<GroundMaterialFrictions> frictions { get; init; } = [new() { name = "ground" }];

    /// <summary>The surface of rails and walls on which a car leaves scratches, and their look.</summary>
    public SurfaceMaterial? barrier { get; init; }
    public Material? barrierScratch { get; init; }

    public int IndexOf(SurfaceMaterial surface)
    {
        for (var i = 0; i < frictions.Count; i++)
            if (ReferenceEquals(frictions[i].groundMaterial, surface))
                return i;
        return -1;
    }

    public static Torvik_GroundMaterials Of(GameHost host) => SharedData<Torvik_GroundMaterials>.Of(host, Key);
}

public sealed record GroundMaterialFrictions
{
    public required string name { get; init; }
    public SurfaceMaterial? groundMaterial { get; init; }
    public float forwardStiffness { get; init; } = 1;
    public float sidewaysStiffness { get; init; } = 1;

    /// <summary>Slip from which a tyre skids: it smokes, squeals and leaves marks.</summary>
    public float slip { get; init; } = 0.25f;

    /// <summary>Rolling resistance of the wheels, in N·m·s.</summary>
    public float damp { get; init; } = 1;

    public float volume { get; init; } = 1;
    public ParticleLook groundParticles { get; init; } = new();
    public AudioClip? groundSound { get; init; }
    public Material? skidmark { get; init; }
}
