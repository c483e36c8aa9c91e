/*
 * Describes the pictures that rims and tyres need and fills the store's two catalogues with rows
 * that open them. Baked lists the pictures to be made, and Register supplies the factories of the
 * catalogues. Both go through CardOf and TextureOf, so a picture has the same name when it is made
 * and when it is opened. Cards are drawn from a real wheel, put together by the same BuildView
 * that the rows hand out as a template.
 */
using Slipline.Content.Baking;
using Slipline.Content.Painting;
using Slipline.Engine.Assets;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>Makes the store's catalogues of <see cref="RimList"/> and <see cref="TyreList"/>, with their card pictures.</summary>
public static class WheelCatalogues
{
    /// <summary>A rim is fitted in the car's own rim colour, so all cards show the same one.</summary>
    private static readonly Color CardFinish = Color.Hex(0xD4D8E0);

    /// <summary>Dark, so that the tyre stands out.</summary>
    private static readonly Color FinishBesideTyres = Color.Hex(0x70747C);

    /// <summary>
    /// A picture that a row opens has to be listed here too. CardOf is picked by the type of the
    /// element, a rim's name or a tyre.
    /// </summary>
    public static IEnumerable<IBakedAsset> Baked =>
        [.. RimList.Designs.Keys.Select(CardOf), .. TyreList.All.Select(CardOf), .. TyreList.All.Select(TextureOf), .. PlainRims.Baked];

    public static void Register(AssetRegistry assets)
    {
        assets.Register(RimsSkinsConfig.AssetKey, static () => new RimsSkinsConfig([.. RimList.Designs.Keys.Select(RowOf)]));
        assets.Register(WheelSkinsConfig.AssetKey, static () => new WheelSkinsConfig([.. TyreList.All.Select(RowOf)]));
    }

    /// <summary>
    /// The template holds a function, so filling the catalogue builds no wheel.
    /// </summary>
    private static RimSkinWithPriceConfigEntity RowOf(string rim) =>
        new(new(RimList.Designs[rim].Price))
        {
            SkinHash = RimList.HashOf(rim),
            Name = rim,
            Icon = new(CardOf(rim).Open()),
            RimTemplate = new(rim, () => BuildView(rim)),
        };

    private static WheelSkinWithPriceConfigEntity RowOf(TyreDesign tyre) =>
        new(new(tyre.Price))
        {
            SkinHash = tyre.Hash,
            Name = tyre.Name,
            Icon = new(CardOf(tyre).Open()),
            Texture = TextureOf(tyre).Open(),
        };

    private static SceneObject BuildView(string rim)
    {
        var wheel = RimList.Build(rim);
        // The indices point into the material list that RimList.Build sets up, so the two must
        // change together.
        wheel.Add(
            new CarRimView
            {
                Renderer = wheel.Require<MeshRenderer>(),
                RimMaterialIndex = WheelShape.Rim,
                WheelMaterialIndex = WheelShape.Tyre,
            }
        );
        return wheel;
    }

    /// <summary>
    /// Named by hash, so a tyre can be renamed without its picture changing place.
    /// </summary>
    private static BakedPicture TextureOf(TyreDesign tyre) => new($"wheels/tyre-{tyre.Hash}", BakedCar.Workshop, tyre.Paint);

    private static BakedPicture CardOf(string rim) =>
        new($"wheels/rim-card-{RimList.HashOf(rim)}", BakedCar.Workshop, () => Draw(rim, CardFinish, null));

    /// <summary>
    /// Sprint must remain a key of RimList.Designs, or drawing these cards throws.
    /// </summary>
    private static BakedPicture CardOf(TyreDesign tyre) =>
        new($"wheels/tyre-card-{tyre.Hash}", BakedCar.Workshop, () => Draw("Sprint", FinishBesideTyres, tyre.Paint()));

    private static Texture Draw(string rim, Color finish, Texture? tyre)
    {
        var view = BuildView(rim).Require<CarRimView>();
        view.Paint(new(finish, 0, 0));
        view.ApplyWheelSkin(tyre);
        return CarPainter.Wheel(view.SceneObject);
    }
}
