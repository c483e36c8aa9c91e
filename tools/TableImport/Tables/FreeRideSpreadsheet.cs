namespace Slipline.TableImport;

/// <summary>The money for a close pass, a drift point and a metre, in the row below the headings.</summary>
public sealed class FreeRideSpreadsheet
{
    [Cell(2, "A")]
    public float CloseCall;

    [Cell(2, "B")]
    public float Drift;

    [Cell(2, "C")]
    public float TravelDistance;
}
