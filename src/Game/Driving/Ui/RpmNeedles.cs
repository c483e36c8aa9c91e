using Slipline.Engine.Ui;

namespace Slipline.Game.Driving;

/// <summary>Shows the engine speed.</summary>
public abstract class IRpmNeedle : UiComponent
{
    public virtual void SetRpm(int rpm) { }
}

/// <summary>An arc that fills with the engine speed.</summary>
public sealed class RpmNeedleFill : IRpmNeedle
{
    public int BadRPM { get; init; } = 8000;
    public int MaxRPM { get; init; } = 10000;
    public float MinRPMFillAmount { get; init; } = 0.074f;
    public float MaxRPMFillAmount { get; init; } = 0.764f;
    public required Image FillImage { get; init; }
    public required Color NormalRPMColor { get; init; }
    public required Color BadRPMColor { get; init; }

    public override void SetRpm(int rpm)
    {
        FillImage.Color = rpm < BadRPM ? NormalRPMColor : BadRPMColor;
        FillImage.FillAmount = MinRPMFillAmount + (float)rpm / MaxRPM * (MaxRPMFillAmount - MinRPMFillAmount);
    }
}

/// <summary>Changes its colour in the red range.</summary>
public sealed record BarRpmHolder(Graphic Graphic, Color NormalColor, Color BadRpmColor);

/// <summary>Fills between two amounts. Values outside 0 to 1 let several images fill one after another.</summary>
public sealed record RpmFill(float FromFill, float ToFill, Image Image);

/// <summary>A rotating needle, filling images, or both.</summary>
public sealed class RpmNeedleRotation : IRpmNeedle
{
    public required int MaxRPM { get; init; }
    public required int BadRPM { get; init; }

    /// <summary>In degrees, counter-clockwise.</summary>
    public float MinRPMRotation { get; init; }
    public float MaxRPMRotation { get; init; }

    public RectTransform? Needle { get; init; }
    public IReadOnlyList<BarRpmHolder> BadRpmHolders { get; init; } = [];
    public IReadOnlyList<RpmFill> RpmFills { get; init; } = [];

    public override void SetRpm(int rpm)
    {
        var turned = MaxRPM == 0 ? 0 : Math.Clamp((float)rpm / MaxRPM, 0, 1);
        Needle?.LocalRotation = Quaternion.CreateFromAxisAngle(
            Vector3.UnitZ,
            float.DegreesToRadians(float.Lerp(MinRPMRotation, MaxRPMRotation, turned))
        );
        // Indexed, since enumerating a list interface allocates in every frame.
        for (var i = 0; i < BadRpmHolders.Count; i++)
            BadRpmHolders[i].Graphic.Color = rpm > BadRPM ? BadRpmHolders[i].BadRpmColor : BadRpmHolders[i].NormalColor;
        for (var i = 0; i < RpmFills.Count; i++)
            RpmFills[i].Image.FillAmount = float.Lerp(RpmFills[i].FromFill, RpmFills[i].ToFill, turned);
    }
}
