namespace Slipline.Content.Screens;

/// <summary>Tells a part of the HUD whether the camera is in the driver's seat.</summary>
internal sealed class SeatSwitch : SeatLayout
{
    public required Action<bool> Switched { get; init; }

    protected override void Arrange(bool isInSeat) => Switched(isInSeat);
}
