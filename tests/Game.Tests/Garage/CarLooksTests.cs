using Slipline.Engine.Drawing;
using Slipline.Engine.Saving;
using Slipline.Game.Garage;

namespace Slipline.Game.Tests.Garage;

public class CarLooksTests
{
    private const CustomizationType Livery = CustomizationType.Livery;

    private readonly ValueStore _values = new();

    [Theory]
    [InlineData(null)]
    [InlineData("""{"c":null}""")]
    [InlineData("""{"c":[null,{"h":2,"c":[null,{"t":0,"u":null}]}]}""")]
    public void A_livery_is_tried_without_a_trace_and_kept_in_its_stored_form(string? stored)
    {
        var progress = new SecureSaveLoad(_values, new DefaultJsonParser());
        if (stored != null)
            progress.SetString("cars_customization", stored);
        var looks = new PlayerCustomizationService(progress, new PlayerCustomizationDefaultHashService(new TestCars(_values)));
        var shown = new List<int>();
        looks.onCustomizationChanged += (_, _, hash) => shown.Add(hash);

        foreach (var hash in (int[])[0, 1, 1])
            looks.TryCustomization(2, Livery, hash);
        looks.DiscardCustomizationTry(2, Livery);
        looks.DiscardCustomizationTry(2, Livery);
        Assert.Equal([1, 0], shown);
        Assert.Equal(stored ?? "", progress.GetString("cars_customization", ""));

        looks.UnlockCustomization(2, Livery, 3);
        looks.UnlockCustomization(2, Livery, 3);
        looks.SaveSelectedCustomizationHash(2, Livery, 3);
        Assert.Equal("""{"c":[{"h":2,"c":[{"t":0,"s":3,"u":[3]}]}]}""", progress.GetString("cars_customization", ""));
    }

    [Theory]
    [InlineData(nameof(PaintMainColorStrategy), true)]
    [InlineData(nameof(PaintSharedMaterialInRenderersStrategy), false)]
    [InlineData(nameof(PaintSharedMaterialStrategy), true)]
    public void Paint_under_a_livery_shows_when_the_liveries_come_off(string kind, bool paintsTheOriginal)
    {
        var (glass, paint, stripes, checks, red) = (
            new Material("glass"),
            new Material("paint"),
            new Material("stripes"),
            new Material("checks"),
            new Color(1, 0, 0)
        );
        var body = new SceneObject("Body");
        var shell = body.Add(new MeshRenderer { Materials = [glass, paint] });
        var painter = body.Add<IPaintStrategy>(
            kind switch
            {
                nameof(PaintMainColorStrategy) => new PaintMainColorStrategy { Renderer = shell, MaterialIndex = 1 },
                nameof(PaintSharedMaterialStrategy) => new PaintSharedMaterialStrategy { Material = paint },
                _ => new PaintSharedMaterialInRenderersStrategy { Material = paint },
            }
        );

        painter.ApplyMaterialPaint(stripes);
        painter.ApplyMaterialPaint(checks);
        painter.Paint(new ColorMaterialInfo(red, 0.5f, 0.25f));
        Assert.Equal([glass, checks], shell.Materials);
        Assert.Equal(Color.White, checks.BaseColor);

        painter.DiscardMaterialPaint();
        Assert.Equal((red, 0.5f, 0.25f), (shell.Materials[1].BaseColor, shell.Materials[1].Metallic, shell.Materials[1].Smoothness));
        Assert.Equal(paintsTheOriginal, paint.BaseColor == red);
    }

    [Fact]
    public void Rims_of_one_shared_material_are_painted_together()
    {
        var paint = new Material("paint");
        var rims = Enumerable.Range(0, 2).Select(_ => MakeRim()).ToList();
        foreach (var rim in rims)
            rim.Paint(new ColorMaterialInfo(new Color(0, 1, 0), 0.5f, 0.25f));
        rims[1].Paint(new ColorMaterialInfo(new Color(1, 0, 0), 0.75f, 0.5f));
        rims[1].ApplyWheelSkin(new Texture("tyre", 1, 1, [0, 0, 0, 0]));
        Assert.All(rims, rim => Assert.Same(paint, rim.Renderer.Materials[1]));
        Assert.Equal((new Color(1, 0, 0), 0.75f, 0.5f, null), (paint.BaseColor, paint.Metallic, paint.Smoothness, paint.BaseMap));

        CarRimViewWithSharedMaterial MakeRim()
        {
            var wheel = new SceneObject("wheel");
            return wheel.Add(
                new CarRimViewWithSharedMaterial
                {
                    DefaultWheelMaterial = paint,
                    MaterialIndex = 1,
                    Renderer = wheel.Add(new MeshRenderer { Materials = [new Material("tyre"), new Material("bare")] }),
                }
            );
        }
    }
}
