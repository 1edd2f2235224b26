using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using GaleFront.Game.Core.Formatting;
using GaleFront.Platform.Web;

namespace GaleFront.Game.Net.Gateway;

/// <summary>The transport under the gateway: turns a parameter map into one form POST with its check value.</summary>
public static class WebRequestPost
{
    private static int curID;

    public static WebRequestResult StartSocketWebRequest(string url, string salt, RequestMap map)
    {
        var id = curID++;
        return new WebRequestResult(id, Http.PostForm(url, Form(map, salt, Clock.LocalNow, index: curID)));
    }

    /// <summary>The four fields of a request's body, before form encoding.</summary>
    public static OrderedDictionary<string, string> Form(RequestMap map, string salt, DateTime localTime, int index)
    {
        // The server expects the wall clock here, offset from UTC included.
        var pid = ((int)DateTimeUtils.ConvertToUnixTime(localTime)).ToString(CultureInfo.InvariantCulture);
        return new()
        {
            ["data"] = map.ToJson(),
            ["crc"] = Md5Sum(salt + string.Concat(map.Values) + pid),
            ["pid"] = pid,
            ["index"] = index.ToString(CultureInfo.InvariantCulture),
        };
    }

    public static string Md5Sum(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));
}
