using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>Gives a part of the HUD another place in the driver's seat, where it would hide the car's instruments or mirrors.</summary>
internal sealed class ClearOfMirrors : SeatLayout
{
    public required Spot Usual { get; init; }
    public required Spot InSeat { get; init; }

    public static T Place<T>(T part, Spot usual, Spot inSeat)
        where T : UiComponent
    {
        part.SceneObject.Add(new ClearOfMirrors { Usual = usual, InSeat = inSeat });
        return part.At(usual.Anchor, usual.X, usual.Y);
    }

    protected override void Arrange(bool isInSeat)
    {
        var spot = isInSeat ? InSeat : Usual;
        this.At(spot.Anchor, spot.X, spot.Y);
    }

    /// <inheritdoc cref="Placement.At"/>
    public readonly record struct Spot(Anchor Anchor, float X, float Y);
}
