/*
 * Turns a text into an AES-encrypted file in the data folder and back, with the key taken from the
 * application settings. Saving builds the whole file in memory and hands it to AtomicFile. Loading
 * tries the present form first and then that of early builds; null means that neither gave a text.
 * Storage faults are logged or answered with false or null, not thrown.
 */
using System.Security.Cryptography;
using System.Text;

namespace Verdane.Game.Save;

/// <summary>A text as an encrypted file: its length in 7-bit groups, then its UTF-8 bytes, in AES blocks.</summary>
public static class CryptoDataIO
{
    public const string CorruptedSuffix = "_Corrupted";

    // There is no checksum, so a garbled block has to give itself away as broken text.
    private static readonly UTF8Encoding StrictUtf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    /// <summary>False when the file could not be written, in which case it is as it was.</summary>
    public static bool SaveLocalFile(string str, string fileName, string format)
    {
        var path = DataIO.GetPath(fileName, format);
        Log.Info($"Save: {path}");
        try
        {
            using var plain = new MemoryStream();
            using var writer = new BinaryWriter(plain);
            writer.Write(str);
            using var cipher = InitAlgorithm();
            // Twenty ASCII letters make 21 bytes with their length byte, and padding fills them up
            // to 32.
            AtomicFile.Write(path, cipher.EncryptEcb(plain.ToArray(), PaddingMode.PKCS7));
            return true;
        }
        catch (Exception exception) when (AtomicFile.IsStorageFault(exception))
        {
            Log.Error($"Save file {fileName}{format} Exception: {exception.Message}.");
            return false;
        }
    }

    public static string? LoadLocalFile(string fileName, string format)
    {
        var path = DataIO.GetPath(fileName, format);
        if (!File.Exists(path))
        {
            Log.Warning($"File {fileName} at {path} not found.");
            return null;
        }

        try
        {
            using var reader = Decrypt(path);
            // An early build's file begins with a zero byte, which reads here as a text of length
            // 0. So an empty result raises no error and leads on to the deprecated form.
            if (reader.ReadString() is { Length: > 0 } text)
                return text;
        }
        catch (Exception exception) when (IsUnreadable(exception))
        {
            // Keeps a copy of the unreadable file before a later save can replace it.
            BackupCorruptedFile(fileName, format);
            Log.Error($"Load file {fileName}{format} Exception: {exception.Message}.");
        }

        return LoadLocalFileDeprecated(path);
    }

    /// <summary>Reads the form of early builds: an MS-NRBF stream that holds one string and nothing else.</summary>
    public static string? LoadLocalFileDeprecated(string filePath)
    {
        const byte HeaderRecord = 0, StringRecord = 6, EndRecord = 11;
        const int HeaderLength = 16;
        try
        {
            using var reader = Decrypt(filePath);
            // ReadBytes gives fewer bytes at the end of the stream instead of throwing, hence the
            // length test.
            if (reader.ReadByte() != HeaderRecord || reader.ReadBytes(HeaderLength).Length < HeaderLength
                || reader.ReadByte() != StringRecord)
            {
                return null;
            }

            reader.ReadInt32(); // The string's object id.
            var text = reader.ReadString();
            // The end record proves that the string stopped where it should; the padding behind it
            // is not looked at.
            return reader.ReadByte() == EndRecord ? text : null;
        }
        catch (Exception exception) when (IsUnreadable(exception))
        {
            return null;
        }
    }

    public static void BackupCorruptedFile(string fileName, string format)
    {
        try
        {
            DataIO.CopyFile(fileName, fileName + CorruptedSuffix, format);
        }
        catch (Exception exception) when (AtomicFile.IsStorageFault(exception))
        {
            Log.Error($"Copy file {fileName}{format} Exception: {exception.Message}.");
        }
    }

    private static Aes InitAlgorithm()
    {
        var cipher = Aes.Create();
        cipher.Key = Convert.FromHexString(GlobalSettings.applicationSettings.saveKey);
        return cipher;
    }

    private static BinaryReader Decrypt(string path)
    {
        // Everything is decrypted before the reader is returned, so the cipher can be disposed
        // here. Padding is left in the stream, where the text's own length keeps it from being
        // read.
        using var cipher = InitAlgorithm();
        return new BinaryReader(new MemoryStream(cipher.DecryptEcb(AtomicFile.Read(path), PaddingMode.None)), StrictUtf8);
    }

    /// <summary>
    /// Covers a file that is not made of whole blocks, a malformed length and bytes that are not
    /// UTF-8.
    /// </summary>
    private static bool IsUnreadable(Exception exception) =>
        AtomicFile.IsStorageFault(exception) || exception is CryptographicException or FormatException or DecoderFallbackException;
}
