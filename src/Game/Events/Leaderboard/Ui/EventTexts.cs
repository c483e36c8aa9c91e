using System.Text;

namespace Slipline.Game.Events;

/// <summary>The number formats that the event screens share. None allocates.</summary>
internal static class EventTexts
{
    /// <summary>#1,234</summary>
    public static StringBuilder AppendPlace(this StringBuilder text, int place) => text.Append('#').AppendInt_CommasBetweenThousands(place);

    /// <summary>1,234 PTS</summary>
    public static StringBuilder AppendPoints(this StringBuilder text, int points) =>
        text.AppendInt_CommasBetweenThousands(points).Append(" PTS");
}
