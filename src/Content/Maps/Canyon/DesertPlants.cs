namespace Slipline.Content.Maps;

/// <summary>The canyon's plants.</summary>
internal static class DesertPlants
{
    public static readonly Prop Sagebrush = Trees.Low("sagebrush", DrawDistance.Midway, Plant.Bush, 0x8C9870, 0xA8A068, 1.6f, 3.4f, 0.5f);
    public static readonly Prop DryGrass = Trees.Low("dry grass", DrawDistance.Near, Plant.Grass, 0xD0B068, 0xE0C888, 1.4f, 2.4f, 0.45f);
    public static readonly Prop Juniper = Trees.Low("juniper", DrawDistance.Midway, Plant.Bush, 0x4C6C44, 0x6C7C48, 4, 6.5f, 0.8f);

    /// <summary>A lonely house whose lamp is seen from far across the flats at night.</summary>
    public static readonly Prop Homestead = new(
        "homestead",
        DrawDistance.Landmark,
        static b =>
        {
            b.In(SurfaceKind.Matt, 0xB89878).Block(-5, -2, -4, 5, 3.2f, 4);
            b.Gable(-5, 5, -4, 4, 3.2f, 5.4f, 0.5f, Color.Hex(0x6C4C40), Color.Hex(0xB89878));
            b.In(SurfaceKind.LitWindow, 0xFFFFFF).Pane(-3.6f, 0.8f, 3.6f, 2.4f, 4.05f);
            b.In(SurfaceKind.Matt, 0x54483C).Bar(new(8, -1, 3), new(8, 7, 3), 0.14f, 3);
            b.In(SurfaceKind.Lamp, 0xB8B4AC).Box(7.3f, 6.6f, 2.3f, 8.7f, 7.6f, 3.7f);
        }
    );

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
