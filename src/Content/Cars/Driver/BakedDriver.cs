using Slipline.Content.Baking;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>The parts of the driver that take too long to shape while the game loads. Index 0 of the gloves is the left hand.</summary>
internal sealed record DriverMeshes(Mesh Torso, Mesh FarTorso, Mesh[] Gloves, Mesh[] FarGloves, Mesh[] CloseUpGloves);

/// <summary>Has the build make <see cref="DriverMeshes"/>.</summary>
internal sealed class BakedDriver : IBakedAsset
{
    private const string File = "cars/driver.mesh";

    public string Path => File;
    public IReadOnlyList<string> Sources => BakedCar.Workshop;

    public void Bake(Stream to)
    {
        using var writer = new BinaryWriter(to);
        foreach (var isFar in (bool[])[false, true])
            DriverShapes.BuildTorso(isFar).Write(writer);
        foreach (var detail in Enum.GetValues<GloveDetail>())
        foreach (var side in (int[])[-1, 1])
            Glove.Build(side, detail).Write(writer);
    }

    public static DriverMeshes Open()
    {
        using var reader = new BinaryReader(BakedAssets.Open(File));
        return new(Next(), Next(), Gloves: [Next(), Next()], FarGloves: [Next(), Next()], CloseUpGloves: [Next(), Next()]);

        Mesh Next() => Mesh.Read(reader);
    }
}
