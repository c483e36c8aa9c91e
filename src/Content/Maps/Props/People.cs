namespace Slipline.Content.Maps;

/// <summary>People beside the road. They stand only where no car can reach them.</summary>
internal static class People
{
    private static readonly uint[] Coats = [0xC83848, 0x3C74A8, 0xE8B040, 0x4C9074, 0xE8E4DC, 0x8C78A8, 0xD87848, 0x4C5460, 0xA8C4D8];
    private static readonly uint[] Trousers = [0x34486C, 0x6C5C48, 0x7C8490, 0x2C2E34, 0xB8A888];
    private static readonly uint[] Skins = [0xE0AC88, 0xB47C58, 0x7C5038, 0xE8BC9C];
    private static readonly uint[] Hairs = [0x2A2018, 0x5C3C24, 0xB48C50, 0x1A1A1C];

    /// <summary>A person who walks along x, or waits and looks towards +z. From afar only three upright bars are left.</summary>
    public static void Person(this PropBuilder b, Vector3 foot, bool walks)
    {
        var (coat, trousers) = (Color.Hex(b.Pick(Coats)), Color.Hex(b.Pick(Trousers)));
        var (skin, hair) = (Color.Hex(b.Pick(Skins)), Color.Hex(b.Pick(Hairs)));
        var (size, stride, hem) = (b.Between(0.92f, 1.08f), walks ? b.Between(0.2f, 0.34f) : 0.04f, b.Pick([0.84f, 0.84f, 0.62f]));
        var turn = b.Between(-0.5f, 0.5f) + (walks ? MathF.PI * (b.Chance() < 0.5f ? 0.5f : -0.5f) : 0);
        var place = b.Place;
        b.Place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(turn) * Matrix4x4.CreateTranslation(foot) * place;
        if (b.IsFar)
        {
            b.In(SurfaceKind.Matt, trousers).Bar(Vector3.Zero, new(0, hem, 0), 0.1f, 3, 0.15f);
            b.In(SurfaceKind.Matt, coat).Bar(new(0, hem, 0), new(0, 1.46f, 0), 0.17f, 3, 0.2f);
            b.In(SurfaceKind.Matt, Color.Lerp(skin, hair, 0.5f)).Bar(new(0, 1.46f, 0), new(0, 1.78f, 0), 0.1f, 3);
        }
        else
        {
            Torso(b, coat, hem);
            Head(b, skin, hair);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                Leg(b, trousers, side, stride * side);
                Arm(b, coat * 0.88f, skin, side, -stride * side);
            }
        }
        b.Place = place;
    }

    /// <summary>A coat that is wider than deep, with a waist and sloping shoulders.</summary>
    private static void Torso(PropBuilder b, Color coat, float hem)
    {
        var place = b.Place;
        b.Place = Matrix4x4.CreateScale(1, 1, 0.64f) * place;
        b.In(SurfaceKind.Matt, coat).Bar(new(0, hem, 0), new(0, 1.12f, 0), 0.2f, 6, 0.165f);
        b.Bar(new(0, 1.12f, 0), new(0, 1.4f, 0), 0.165f, 6, 0.205f);
        b.Bar(new(0, 1.4f, 0), new(0, 1.5f, 0), 0.205f, 6, 0.07f);
        b.Place = place;
    }

    /// <summary>Neck and face, under hair that lies farther back.</summary>
    private static void Head(PropBuilder b, Color skin, Color hair)
    {
        b.In(SurfaceKind.Matt, skin).Bar(new(0, 1.46f, 0), new(0, 1.7f, 0.02f), 0.06f, 5, 0.105f);
        b.In(SurfaceKind.Matt, hair).Bar(new(0, 1.57f, -0.05f), new(0, 1.73f, -0.01f), 0.08f, 5, 0.12f);
        b.Bar(new(0, 1.73f, -0.01f), new(0, 1.8f, -0.01f), 0.12f, 5, 0);
    }

    /// <param name="step">Metres of the foot before the hip.</param>
    private static void Leg(PropBuilder b, Color trousers, int side, float step)
    {
        var (hip, knee) = (new Vector3(side * 0.09f, 0.88f, 0), new Vector3(side * 0.1f, 0.47f, step * 0.5f + 0.04f));
        var ankle = new Vector3(side * 0.1f, 0.07f, step);
        b.In(SurfaceKind.Matt, trousers).Bar(hip, knee, 0.095f, 4, 0.07f);
        b.Bar(knee, ankle, 0.07f, 3, 0.05f);
        b.In(SurfaceKind.Matt, 0x2A2624).Bar(ankle - new Vector3(0, 0.02f, 0.07f), ankle + new Vector3(0, -0.03f, 0.17f), 0.055f, 3);
    }

    /// <param name="swing">Metres of the hand before the shoulder.</param>
    private static void Arm(PropBuilder b, Color sleeve, Color skin, int side, float swing)
    {
        var (shoulder, elbow) = (new Vector3(side * 0.2f, 1.42f, 0), new Vector3(side * 0.25f, 1.13f, swing * 0.4f - 0.04f));
        var wrist = new Vector3(side * 0.24f, 0.91f, swing + 0.06f);
        b.In(SurfaceKind.Matt, sleeve).Bar(shoulder, elbow, 0.062f, 3, 0.052f);
        b.Bar(elbow, wrist, 0.052f, 3, 0.042f);
        b.In(SurfaceKind.Matt, skin).Bar(wrist, wrist + new Vector3(0, -0.12f, 0.03f), 0.04f, 3, 0.03f);
    }
}
