/*
 * Answers HTTP by hand over TCP, so that a test can send any status, header or body. The
 * constructor starts listening and, given a body, a background task that serves one connection
 * after another until Dispose closes the listener.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Slipline.Content.Tests.TableImport;

/// <summary>A local spreadsheet service that gives the same response to every request.</summary>
internal sealed class SheetServer : IDisposable
{
    public const string Key = "secret+key";

    /// <summary>
    /// Port 0 lets the system pick a free one, so Address is only right after Start.
    /// </summary>
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);

    /// <param name="body">Null: the server never responds.</param>
    public SheetServer(string? body, string status = "200 OK")
    {
        // Also runs without a body: clients can then connect and wait, instead of being turned
        // away.
        _listener.Start();
        if (body != null)
            _ = Task.Run(() => ServeAsync(body, status));
    }

    public string LastRequest { get; private set; } = "";
    public string Address => $"http://{_listener.LocalEndpoint}/v4/spreadsheets/";

    public string? Setting(string name) =>
        name switch
        {
            "SLIPLINE_SHEETS_URL" => Address,
            "SLIPLINE_SHEETS_DOCUMENT" => "doc",
            "SLIPLINE_SHEETS_KEY" => Key,
            _ => null,
        };

    public void Dispose() => _listener.Dispose();

    private async Task ServeAsync(string body, string status)
    {
        var answer = $"HTTP/1.1 {status}\r\nConnection: close\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\n\r\n{body}";
        while (true)
        {
            using var client = await _listener.AcceptTcpClientAsync();
            using var request = new StreamReader(client.GetStream());
            // Stored before the answer is sent, so a client that has its answer finds its own
            // request here.
            LastRequest = await request.ReadLineAsync() ?? "";
            while (await request.ReadLineAsync() is { Length: > 0 }) { }
            await client.GetStream().WriteAsync(Encoding.UTF8.GetBytes(answer));
        }
    }
}
