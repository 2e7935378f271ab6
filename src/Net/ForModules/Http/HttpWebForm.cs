using System.Text;

namespace Valley.Net;

/// <summary>A form with fields and files, as browsers send it.</summary>
public sealed class HttpWebForm
{
    private const string NewLine = "\r\n";

    private readonly List<byte[]> _bytesArray = [];
    private readonly string _boundary = $"{new string('-', 27)}{DateTime.Now.Ticks:x}";

    public string ContentType => $"multipart/form-data; boundary={_boundary}";

    public void AddFieldValue(string fieldName, string fieldValue) =>
        AddText($"--{_boundary}{NewLine}Content-Disposition: form-data; name=\"{fieldName}\"{NewLine}{NewLine}{fieldValue}{NewLine}");

    /// <param name="filename">A path; the receiver sees only the file's own name.</param>
    public void AddFileValue(string fieldName, string filename, string contentType)
    {
        byte[] file = File.ReadAllBytes(filename);
        AddText($"--{_boundary}{NewLine}Content-Disposition: form-data; name=\"{fieldName}\"; filename=\"{Path.GetFileName(filename)}\"{NewLine}"
            + $"Content-Type: {contentType}{NewLine}{NewLine}");
        _bytesArray.Add(file);
        AddText(NewLine);
    }

    /// <summary>Closes the form: once for each sending.</summary>
    public byte[] MergeContent()
    {
        AddText($"--{_boundary}--{NewLine}");
        return [.. _bytesArray.SelectMany(part => part)];
    }

    /// <summary>The answer's body; an error of the transfer becomes the task's error.</summary>
    public async Task<byte[]> Upload(string url)
    {
        using System.Net.Http.HttpClient client = new() { Timeout = Timeout.InfiniteTimeSpan };
        using ByteArrayContent body = new(MergeContent());
        body.Headers.TryAddWithoutValidation("Content-Type", ContentType);
        using HttpResponseMessage answer = await client.PostAsync(url, body);
        return await answer.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync();
    }

    private void AddText(string text) => _bytesArray.Add(Encoding.UTF8.GetBytes(text));
}
