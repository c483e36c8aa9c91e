using Slipline.Engine.Drawing;
using Slipline.Engine.Saving;

namespace Slipline.Game.Tests.Foundation;

public class ValueTests
{
    [Fact]
    public void The_picture_quality_is_the_machines_until_the_player_chooses_one()
    {
        var (store, drawing) = (new SessionOnlySaveLoad(), new DrawingWorld { Quality = Quality.Low });
        var service = new QualityService(store, drawing);
        service.LoadAsync();
        Assert.Equal((GameGraphicsQuality.Low, Quality.Low), (service.GetSelectedQuality(), drawing.Quality));

        service.SelectQuality(GameGraphicsQuality.High);

        var later = new DrawingWorld { Quality = Quality.Low };
        new QualityService(store, later).LoadAsync();
        Assert.Equal(Quality.High, later.Quality);
    }

    [Fact]
    public void A_cached_flag_is_read_once_and_saved_at_once()
    {
        var store = new SecureSaveLoad(new ValueStore(), new DefaultJsonParser());
        store.SetBool("flag", true);
        var flag = new SaveLoadCachedBool(store, "flag");
        Assert.True(flag.GetBool());
        store.SetBool("flag", false);
        Assert.True(flag.GetBool());
        flag.SetBool(false);
        Assert.False(new SaveLoadCachedBool(store, "flag").GetBool());
    }

    [Fact]
    public void A_number_reports_only_real_changes()
    {
        var number = new ReactiveInt();
        var heard = new List<int>();
        number.onValueChanged += heard.Add;
        foreach (var value in (int[])[0, 3, 3, 0])
            number.Value = value;
        Assert.Equal([3, 0], heard);
    }

    [Fact]
    public void A_native_curve_keeps_the_keys_that_it_was_made_with()
    {
        var curve = Curve.Lines(new(0, 0), new(1, 10));
        var copy = new NativeAnimationCurve(curve);
        Assert.Equal((true, 2, 5), (copy.IsCreated, copy.Length, copy.Evaluate(0.5f)));
        Assert.Equal(
            (false, 0, 0),
            (new NativeAnimationCurve(null).IsCreated, default(NativeAnimationCurve).Length, default(NativeAnimationCurve).Evaluate(1))
        );
    }
}
