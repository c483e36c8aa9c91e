namespace Slipline.Content.Cars;

/// <summary>How finely a car's mesh is built.</summary>
public enum CarDetail
{
    /// <summary>For the distance, without small parts.</summary>
    Far,

    /// <summary>For the road.</summary>
    Near,

    /// <summary>For the garage, where the paint mirrors rings of light.</summary>
    Studio,
}
