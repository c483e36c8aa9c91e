namespace Slipline.Content.Maps;

/// <summary>The canyon's plants.</summary>
internal static class DesertPlants
{
    public static readonly Prop Sagebrush = Trees.Low("sagebrush", DrawDistance.Midway, Plant.Bush, 0x8C9870, 0xA8A068, 1.6f, 3.4f, 0.5f);
    public static readonly Prop DryGrass = Trees.Low("dry grass", DrawDistance.Near, Plant.Grass, 0xD0B068, 0xE0C888, 1.4f, 2.4f, 0.45f);
    public static readonly Prop Juniper = Trees.Low("juniper", DrawDistance.Midway, Plant.Bush, 0x4C6C44, 0x6C7C48, 4, 6.5f, 0.8f);

    /// <summary>A column cactus with up to three raised arms.</summary>
    public static readonly Prop Cactus = new(
        "cactus",
        DrawDistance.Midway,
        static b =>
        {
            var (height, arms, sides) = (b.Between(4.5f, 8.5f), (int)b.Between(1, 4), b.IsFar ? 3 : 6);
            b.In(SurfaceKind.Matt, Color.Lerp(Color.Hex(0x587848), Color.Hex(0x788C50), b.Chance()));
            Limb(new(0, -0.5f, 0), height + 0.5f, 0.36f);
            for (var arm = 0; arm < arms; arm++)
            {
                var (sin, cos) = MathF.SinCos(arm * 2.6f);
                var root = Vector3.UnitY * (height * b.Between(0.3f, 0.5f));
                var elbow = root + new Vector3(sin * 1.15f, 0.45f, cos * 1.15f);
                b.Bar(root, elbow, 0.24f, sides);
                Limb(elbow - Vector3.UnitY * 0.18f, height * b.Between(0.22f, 0.38f), 0.26f);
            }

            void Limb(Vector3 foot, float length, float radius)
            {
                var top = foot + Vector3.UnitY * length;
                b.Bar(foot, top, radius, sides);
                if (!b.IsFar)
                    b.Bar(top, top + Vector3.UnitY * radius * 0.8f, radius, sides, radius * 0.3f);
            }
        }
    );
}
