using System.ComponentModel;
using System.Diagnostics;

namespace Slipline.Game.Foundation;

/// <summary>A web page to open in the player's browser.</summary>
public sealed class WebPage
{
    private readonly Uri _address;

    private WebPage(Uri address) => _address = address;

    /// <summary>Null for anything but http and https. Addresses may come from outside, and the system would execute other kinds.</summary>
    public static WebPage? At(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https" ? new(uri) : null;

    /// <summary>False if there is no browser. The address is then in the log.</summary>
    public bool TryOpen()
    {
        try
        {
            Process.Start(new ProcessStartInfo(_address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
            return true;
        }
        catch (Win32Exception)
        {
            Log.Error($"No browser could be opened for {_address}.");
            return false;
        }
    }
}
