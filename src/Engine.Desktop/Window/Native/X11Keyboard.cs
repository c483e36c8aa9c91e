using System.Runtime.InteropServices;
using System.Text;
using Slipline.Engine.Input;

namespace Slipline.Engine.Desktop.Window;

/// <summary>Reads the letters of the player's keyboard from the X server, and again whenever the player switches the layout.</summary>
internal sealed unsafe partial class X11Keyboard
{
    private const int MainKeyboard = 0x100;
    private const int StateChanged = 2;
    private const int GroupChanged = 1 << 4;

    /// <summary>X counts keys from here.</summary>
    private const int FirstCode = 8;

    /// <summary>Marks the code of a key's symbol as one of Unicode. Smaller codes are those of Latin-1.</summary>
    private const int UnicodeSymbol = 0x1000000;

    private readonly nint _display;
    private readonly int _stateEvent;
    private bool _isOutdated = true;

    public X11Keyboard(nint display)
    {
        _display = display;
        if (XkbQueryExtension(display, out _, out _stateEvent, out _, out _, out _) != 0)
            XkbSelectEventDetails(display, MainKeyboard, StateChanged, GroupChanged, GroupChanged);
    }

    /// <summary>Takes an event of any kind.</summary>
    public void Take(int type, void* next)
    {
        const int keysChanged = 34;
        if (type == keysChanged)
            XRefreshKeyboardMapping(next);
        _isOutdated |= type == keysChanged || type == _stateEvent;
    }

    public void Read(InputState input)
    {
        if (!_isOutdated)
            return;
        _isOutdated = false;
        // The first byte of the state is the chosen layout.
        var state = stackalloc byte[32];
        if (XkbGetState(_display, MainKeyboard, state) == 0)
            LetterKeys.Read(input, code => CharacterOf(XkbKeycodeToKeysym(_display, code + FirstCode, state[0], 0)));
    }

    private static int CharacterOf(nuint symbol) =>
        symbol switch
        {
            < 0x100 => (int)symbol,
            > UnicodeSymbol => (int)(symbol - UnicodeSymbol),
            _ => OlderCharacterOf((int)symbol),
        };

    /// <summary>Older symbols are a byte of a character set, with the set's number above it. These are the Latin sets of ISO 8859.</summary>
    private static int OlderCharacterOf(int symbol)
    {
        int? codePage = (symbol >> 8) switch
        {
            0x01 => 28592,
            0x02 => 28593,
            0x03 => 28594,
            0x13 => 28605,
            _ => null,
        };
        return codePage is { } set ? CodePagesEncodingProvider.Instance.GetEncoding(set)!.GetChars([(byte)symbol])[0] : 0;
    }

    [LibraryImport("libX11.so.6")]
    private static partial int XkbQueryExtension(
        nint display,
        out int opcode,
        out int firstEvent,
        out int firstError,
        out int major,
        out int minor
    );

    [LibraryImport("libX11.so.6")]
    private static partial int XkbSelectEventDetails(nint display, uint device, uint kind, nuint affected, nuint details);

    [LibraryImport("libX11.so.6")]
    private static partial int XkbGetState(nint display, uint device, byte* state);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XkbKeycodeToKeysym(nint display, int key, int group, int level);

    [LibraryImport("libX11.so.6")]
    private static partial int XRefreshKeyboardMapping(void* change);
}
